import type { ComponentProps } from 'react';
import { translate } from '~/translations';
import { Button } from '../atoms/Button';
import { Flex } from '../atoms/Flex';
import { Icon } from '../atoms/Icon/Icon';
import { ClassicFullTemplate } from '../templates/ClassicFullTemplate';

type ErrorPageProps = Omit<ComponentProps<typeof ClassicFullTemplate>, 'className' | 'onClick'> & {
  readonly onClick: () => void;
  readonly buttonLabel?: string;
  /** What the button has started takes its time. */
  readonly isWorking?: boolean;
  /** A class of the page. */
  readonly background?: string;
};

/** An older page that tells what went wrong, above everything else, until its one button is pressed. */
export const ErrorPage = ({
  onClick,
  buttonLabel = translate('shared.ok'),
  isWorking = false,
  background = '',
  children,
  ...others
}: ErrorPageProps) => (
  <ClassicFullTemplate
    className={`error-page ${background}`}
    callToAction={
      <Button
        fullWidth
        disabled={isWorking}
        aria-busy={isWorking}
        onClick={() => onClick()}
        data-hook="edit-address-button"
      >
        {isWorking && <Icon icon="cached" rotating color="secondary900" fontSize="sizeIconSmall" mr={8} />}
        {buttonLabel}
      </Button>
    }
    {...others}
  >
    <Icon icon="warning" color="danger" fontSize="sizeIconExtraLarge" />
    <Flex className="error-page__text">{children}</Flex>
  </ClassicFullTemplate>
);
