import type { ComponentProps, ReactNode } from 'react';
import { Button } from '../atoms/Button';
import { FullTemplate } from '../templates/FullTemplate';
import { PagesCarousel } from './PagesCarousel';

type SuccessProps = Omit<ComponentProps<typeof FullTemplate>, 'title' | 'onClick' | 'children'> & {
  readonly title: string;
  readonly text: ReactNode;
  readonly buttonLabel: string;
  readonly onClick: () => void;
  /** The button's `data-hook`. */
  readonly buttonHook?: string;
};

/** A page that tells that something has been done. It looks like the steps that may have led here, as their last one. */
export const Success = ({ title, text, buttonLabel, onClick, buttonHook, ...others }: SuccessProps) => (
  <FullTemplate {...others}>
    <PagesCarousel index={0} pages={[{ icon: 'check', title, text }]}>
      <Button fullWidth mx={16} onClick={() => onClick()} data-hook={buttonHook}>
        {buttonLabel}
      </Button>
    </PagesCarousel>
  </FullTemplate>
);
