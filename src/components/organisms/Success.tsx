import type { ComponentProps } from 'react';
import { Button } from '../atoms/Button';
import { ClassicFullTemplate } from '../templates/ClassicFullTemplate';

type SuccessProps = Omit<ComponentProps<typeof ClassicFullTemplate>, 'onClick'> & {
  readonly buttonLabel: string;
  readonly onClick: () => void;
};

/** An older page that tells that something has been done. */
export const Success = ({ children, buttonLabel, onClick, ...others }: SuccessProps) => (
  <ClassicFullTemplate
    className="info-page"
    callToAction={
      <Button fullWidth onClick={() => onClick()}>
        {buttonLabel}
      </Button>
    }
    {...others}
  >
    <div className="info-page__item info-page__text">{children}</div>
  </ClassicFullTemplate>
);
