import type { ComponentProps } from 'react';
import { withOpacity } from '~/lib/color';
import { Body } from '../atoms/Body';
import { Button } from '../atoms/Button';
import { Elevation } from '../atoms/Elevation';
import { Flex } from '../atoms/Flex';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { Overline } from '../atoms/Overline';
import { Picture } from '../atoms/Picture';
import { focusRing, pressable } from '../focus';
import { getFromColors } from '../mixins';
import { styled } from '../styled';
import { type ColorKey, colors } from '../theme/colors';
import { corners } from '../theme/corners';

const variants = {
  primary: { color: 'ink', backgroundColor: 'white' },
  secondary: { color: 'white', backgroundColor: 'secondary' },
} as const;

const ICON_SIZES = { small: 'sizeIconBase', big: 'sizeIconLarge' } as const;

const Card = styled(Elevation)`
  display: flex;
  justify-content: flex-start;
  align-items: stretch;
  width: 100%;
  min-height: 32px;
  border-radius: ${corners.card};
  overflow: visible;
  user-select: none;
  cursor: ${({ onClick }) => (onClick ? 'pointer' : 'inherit')};
  &:focus-visible {
    ${focusRing}
  }
  &[role='button']:active {
    filter: brightness(0.94);
  }
`;

const Frame = styled(Flex)<{ readonly discColor: ColorKey; readonly hasEdge: boolean }>`
  width: 40px;
  height: 40px;
  margin: 16px 0 0 16px;
  border: ${({ hasEdge }) => (hasEdge ? `1px solid ${withOpacity(colors.white, 0.25)}` : 'none')};
  border-radius: 50%;
  overflow: hidden;
  background-color: ${getFromColors('discColor')};
`;

const FramedPicture = styled(Picture)`
  width: 100%;
  height: 100%;
`;

const TextColumn = styled(Flex)`
  min-width: 0;
  padding: 16px 8px 4px 16px;
`;

const Title = styled(Overline)`
  margin: 0 0 4px;
`;

const Content = styled(Body)`
  margin: 0;
  line-height: 1.2em;
  overflow-wrap: anywhere;
`;

const ChevronColumn = styled(Flex)`
  width: 32px;
  /* The space above the text, less the one below it. */
  padding-top: 12px;
`;

const ButtonsRow = styled(Flex)<{ readonly isIndented: boolean }>`
  padding: 0 4px 0 ${({ isIndented }) => (isIndented ? '64px' : '0')};
  /* There, two buttons need the whole line. */
  @media (max-width: 320px) {
    padding-left: 0;
  }
`;

const TextButton = styled(Button)`
  padding: 0 8px;
`;

type BannerButton = Omit<ComponentProps<typeof Button>, 'children'> & {
  /** Different from those of the other buttons. */
  readonly text: string;
  readonly 'data-hook'?: string;
};

export type BannerProps = Omit<ComponentProps<typeof Elevation>, 'content' | 'title'> & {
  readonly content: string;
  readonly title?: string;
  readonly icon?: IconReference | '';
  /** A big icon stands for itself, a small one on a disc. */
  readonly iconSize?: keyof typeof ICON_SIZES;
  readonly iconBackground?: ColorKey;
  readonly iconProps?: { readonly color?: ColorKey; readonly rotating?: boolean };
  /** The address of a picture, for a banner without an icon. */
  readonly image?: string;
  readonly buttons?: readonly BannerButton[];
  readonly disableChevron?: boolean;
  readonly variant?: keyof typeof variants;
};

/** A card that tells something, with up to two buttons. With a click, it leads somewhere as a whole. */
export function Banner({
  content,
  title = '',
  icon = '',
  iconSize = 'small',
  iconBackground = 'secondary100',
  iconProps: { color: iconColor = 'secondary600', rotating = false } = {},
  image = '',
  buttons = [],
  onClick,
  disableChevron = false,
  variant = 'primary',
  depth = 1,
  ...others
}: BannerProps) {
  const { color, backgroundColor } = variants[variant];
  const isSmall = iconSize === 'small';
  return (
    <Card
      depth={depth}
      backgroundColor={backgroundColor}
      // Without the names of the buttons that it holds.
      aria-label={onClick && [title, content].filter(Boolean).join('. ')}
      {...pressable(onClick)}
      {...others}
    >
      <Flex direction="row" alignItems="center" mb={buttons.length === 0 && 12}>
        {icon ? (
          <Frame
            flex="none"
            justifyContent="center"
            alignItems="center"
            discColor={isSmall ? iconBackground : 'transparent'}
            hasEdge={isSmall}
          >
            <Icon icon={icon} color={iconColor} rotating={rotating} fontSize={ICON_SIZES[iconSize]} />
          </Frame>
        ) : (
          image && (
            <Frame flex="none" discColor="transparent" hasEdge>
              <FramedPicture src={image} alt="banner-image" />
            </Frame>
          )
        )}
        <TextColumn flex="1 1 0">
          {title && <Title color={color}>{title}</Title>}
          <Content level={2} color={color} mt={0} mb={0}>
            {content}
          </Content>
        </TextColumn>
        {onClick && !disableChevron && (
          <ChevronColumn flex="none" alignItems="center">
            <Icon icon="chevron_right" color={color} />
          </ChevronColumn>
        )}
      </Flex>
      {buttons.length > 0 && (
        <ButtonsRow
          direction="row"
          justifyContent={buttons.length === 2 ? 'space-between' : 'flex-end'}
          isIndented={icon !== ''}
        >
          {buttons.map(({ text, ...button }) => (
            <TextButton key={text} variant="transparent" fontWeight="weightBold" {...button}>
              {text}
            </TextButton>
          ))}
        </ButtonsRow>
      )}
    </Card>
  );
}
