/*
 * Shows a title beside four groups of digit tiles for days, hours, minutes and seconds.
 * `useCountdown` turns the end time into what `formatCountdown` splits into digits, and each group
 * goes to a `TimeSlice`. The tile colours are checked once per render and shared by all four
 * groups.
 */
import type { ComponentProps } from 'react';
import { formatCountdown } from '~/lib/countdown';
import { translate } from '~/translations';
import { Body } from '../atoms/Body';
import { Flex } from '../atoms/Flex';
import { Icon, type IconReference } from '../atoms/Icon/Icon';
import { innerFocusRing, pressable } from '../focus';
import { useCountdown } from '../hooks/useCountdown';
import { getFromTheme } from '../mixins';
import { styled } from '../styled';
import { colors } from '../theme/colors';

const DEFAULT_FROM_COLOR = '#31b7ca';
const DEFAULT_TO_COLOR = '#4578bb';

const ON_SMALLEST_PHONES = '@media (max-width: 320px)';

const Row = styled(Flex)`
  width: 100%;
  height: 100%;
  padding: 8px;
  color: ${colors.white};
  &:focus-visible {
    ${innerFocusRing}
  }
`;

/**
 * Without the zero minimum a long word would keep the title wide. The countdown beside it does not
 * shrink, so the title has to give way and break.
 */
const TitleGroup = styled(Flex)`
  min-width: 0;
  margin-right: 8px;
  ${ON_SMALLEST_PHONES} {
    margin-right: 0;
  }
`;

const Title = styled(Body)`
  line-height: 1.25;
  overflow-wrap: anywhere;
`;

/**
 * Unlike a scaling transform, `zoom` also shrinks the room taken in the layout: a tile of 32px
 * takes 25.6px. The line height centres a digit in its tile, so it must equal the tile's height.
 */
const Countdown = styled(Flex)`
  line-height: 32px;
  ${ON_SMALLEST_PHONES} {
    zoom: 0.8;
  }
`;

const Separator = styled.span`
  padding: 0 2px;
`;

const Digits = styled(Flex)`
  gap: 1px;
`;

const Digit = styled.span`
  width: 16px;
  height: 32px;
  border-radius: 2px;
  text-align: center;
`;

/**
 * Sets its own line height, as it would otherwise inherit the 32px meant for the digits.
 */
const Label = styled.span`
  font-size: ${getFromTheme('fonts.sizeBody2')};
  line-height: 1.25;
  text-align: center;
`;

type TimeSliceProps = {
  readonly digits: readonly string[];
  readonly label: string;
  readonly fromColor: string;
  readonly toColor: string;
};

const TimeSlice = ({ digits, label, fromColor, toColor }: TimeSliceProps) => (
  <Flex>
    <Digits direction="row">
      {digits.map((digit, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a tile is known by its place.
        <Digit key={place} style={{ background: `linear-gradient(${fromColor}, ${toColor})` }}>
          {digit}
        </Digit>
      ))}
    </Digits>
    <Label>{label}</Label>
  </Flex>
);

type CountDownBannerProps = Omit<ComponentProps<typeof Row>, 'content' | 'children'> & {
  readonly content: string;
  /** In milliseconds since 1970. */
  readonly endTime: number;
  readonly icon?: IconReference;
  /** The digits' colours at the top and at the bottom. */
  readonly fromColor?: string;
  readonly toColor?: string;
};

/** A title, and the time that is left until a moment. */
export function CountDownBanner({
  content,
  endTime,
  icon,
  fromColor = '',
  toColor = '',
  onClick,
  ...others
}: CountDownBannerProps) {
  const { days, hours, minutes, seconds } = formatCountdown(useCountdown(endTime));
  // One colour that the browser cannot read would void the whole gradient and leave the tiles
  // without a background. Each is checked by itself, so a bad `fromColor` gives the default at the
  // top and keeps a good `toColor` at the bottom.
  const gradient = {
    fromColor: colorOr(DEFAULT_FROM_COLOR, fromColor),
    toColor: colorOr(DEFAULT_TO_COLOR, toColor),
  };
  // `onClick` is taken out of the other props and reaches the row only through `pressable`. The
  // others are spread after it and win over what it sets.
  return (
    <Row direction="row" alignItems="center" {...pressable(onClick)} {...others}>
      <TitleGroup direction="row" alignItems="center">
        {icon && <Icon icon={icon} fontSize="sizeIconSmall" mr={8} />}
        <Title level={2} color="white" mt="0" mb="0">
          {content}
        </Title>
      </TitleGroup>
      <Countdown direction="row" flex="1 0 auto" justifyContent="center">
        <TimeSlice digits={days} label={translate('time.dd')} {...gradient} />
        <Separator>:</Separator>
        <TimeSlice digits={hours} label={translate('time.hh')} {...gradient} />
        <Separator>:</Separator>
        <TimeSlice digits={minutes} label={translate('time.mm')} {...gradient} />
        <Separator>:</Separator>
        <TimeSlice digits={seconds} label={translate('time.ss')} {...gradient} />
      </Countdown>
    </Row>
  );
}

/** Colours come from remote records. */
const colorOr = (fallback: string, color: string): string =>
  CSS.supports('color', color) ? color : fallback;
