import type { MouseEvent, ReactNode } from 'react';
import { Button } from '../atoms/Button';
import { besideColumn } from '../column';
import { BareIconButton } from '../molecules/IconButton';
import { styled } from '../styled';
import { ClassicFullTemplate } from '../templates/ClassicFullTemplate';
import info from './info.svg';

/** In the corner of an older page that fills the screen. */
export const CloseButton = styled(BareIconButton)`
  position: absolute;
  top: 16px;
  right: calc(12px + ${besideColumn});
`;

type InfoProps = {
  readonly mainCtaLabel: string;
  readonly onMainCtaClick: () => void;
  readonly hasCloseButton: boolean;
  readonly onClose?: () => void;
  readonly hasSecondaryCta: boolean;
  readonly secondaryCtaLabel?: string;
  readonly onSecondaryCtaClick?: () => void;
  /** The message: headings and paragraphs. */
  readonly children?: ReactNode;
};

/** An older page that tells something and asks what to do next. */
export const Info = ({
  hasCloseButton,
  onClose,
  mainCtaLabel,
  onMainCtaClick,
  hasSecondaryCta,
  secondaryCtaLabel,
  onSecondaryCtaClick,
  children,
}: InfoProps) => (
  <ClassicFullTemplate
    className="info-page"
    callToAction={
      <>
        <Button fullWidth onClick={only(onMainCtaClick)} data-hook="backup-now-button">
          {mainCtaLabel}
        </Button>
        {hasSecondaryCta && (
          <Button variant="transparent" onClick={only(onSecondaryCtaClick)} data-hook="skip-now-button">
            {secondaryCtaLabel}
          </Button>
        )}
      </>
    }
    data-hook="info-page"
  >
    {hasCloseButton && (
      <CloseButton
        icon="close"
        iconSize="sizeIconLarge"
        noPadding
        variant="transparent"
        onClick={only(onClose)}
        data-hook="skip-now-button"
      />
    )}
    <img className="info-page__item info-page__icon" src={info} alt="info" />
    <div className="info-page__item info-page__text">{children}</div>
  </ClassicFullTemplate>
);

/** A click that the elements around the page do not hear of. */
const only = (handler: (() => void) | undefined) => (event: MouseEvent) => {
  event.stopPropagation();
  handler?.();
};
