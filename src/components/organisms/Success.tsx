import type { ComponentProps } from 'react';
import { Button } from '../atoms/Button';
import { Icon } from '../atoms/Icon/Icon';
import { ClassicFullTemplate } from '../templates/ClassicFullTemplate';

type SuccessProps = Omit<ComponentProps<typeof ClassicFullTemplate>, 'onClick'> & {
  readonly buttonLabel: string;
  readonly onClick: () => void;
  /** The button's `data-hook`. */
  readonly buttonHook?: string;
};

/** An older page that tells that something has been done. */
export const Success = ({ children, buttonLabel, onClick, buttonHook, ...others }: SuccessProps) => (
  <ClassicFullTemplate
    className="info-page"
    callToAction={
      <Button fullWidth onClick={() => onClick()} data-hook={buttonHook}>
        {buttonLabel}
      </Button>
    }
    {...others}
  >
    <Icon
      className="info-page__item"
      icon="check_circle"
      color="primary"
      style={{ flex: 'none', width: 60, height: 60 }}
    />
    <div className="info-page__item info-page__text">{children}</div>
  </ClassicFullTemplate>
);
