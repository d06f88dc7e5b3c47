/*
 * Fills the page when no asset is hidden: a looping picture above a title and a text. The picture
 * runs on CSS alone; the card and the icon have separate keyframes over one shared timing, so they
 * stay in step without state or timers. The two halves share the free height 5 to 7, with the
 * picture at the end of the first and the text at the start of the second.
 */
import { css, keyframes } from 'styled-components';
import { Elevation } from '~/components/atoms/Elevation';
import { Flex } from '~/components/atoms/Flex';
import { Icon } from '~/components/atoms/Icon/Icon';
import { EmptyState } from '~/components/molecules/EmptyState';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';
import { easings } from '~/components/theme/easings';
import { elevationOffset1 } from '~/components/theme/elevationOffsets';
import { translate } from '~/translations';

/**
 * Rests for the first and last fifth of a run. As runs of 0.8s alternate, each end pose lasts
 * 0.16s + 0.16s = 0.32s.
 */
const drawAside = keyframes`
  0%, 20% { transform: translateX(10px); }
  80%, 100% { transform: translateX(-24px); }
`;

/**
 * Has the same percentages as the card's keyframes; change both together, or the icon no longer
 * grows as the card moves.
 */
const emerge = keyframes`
  0%, 20% { transform: translateX(-14px) scale(0); }
  80%, 100% { transform: translateX(-2px) scale(1); }
`;

/**
 * Longhands only, as the `animation` shorthand after `animation-name` would reset the name.
 */
const outAndBack = css`
  animation-duration: 0.8s;
  animation-timing-function: ${easings.easeInOutCubic};
  animation-iteration-count: infinite;
  animation-direction: alternate;
`;

const Band = styled(Flex)`
  height: 64px;
`;

const Card = styled(Elevation)`
  z-index: ${elevationOffset1};
  gap: 8px;
  width: 180px;
  padding: 12px;
  border-radius: 2px;
  background-color: ${colors.white};
  animation-name: ${drawAside};
  ${outAndBack}
`;

const Disc = styled.span`
  width: 24px;
  height: 24px;
  border-radius: 50%;
  background-color: ${colors.ink200};
`;

const Lines = styled(Flex)`
  gap: 6px;
`;

const Line = styled.span`
  height: 4px;
  background-color: ${colors.ink200};
`;

const Sign = styled(Icon)`
  animation-name: ${emerge};
  ${outAndBack}
`;

/**
 * Without this a half could not be lower than its content, and a long text would upset the ratio.
 */
const Half = styled(Flex)`
  min-height: 0;
`;

/** A card that is drawn aside, time and again, and what lies beneath it. */
const HiddenAssetsAnimation = () => (
  <Band direction="row" justifyContent="center" alignItems="center" aria-hidden>
    <Card direction="row" depth={1} flex="none">
      <Disc />
      <Lines flex="1 1 auto">
        <Line style={{ width: 20 }} />
        <Line style={{ width: 32 }} />
      </Lines>
      <Lines alignItems="flex-end">
        <Line style={{ width: 26 }} />
        <Line style={{ width: 22 }} />
      </Lines>
    </Card>
    <Sign icon="visibility_off" color="secondary700" fontSize="sizeIconLarge" />
  </Band>
);

/** Tells how assets come here. */
export const HiddenAssetsEmptyState = () => (
  <Flex flex="1 0 auto">
    <Half flex="5 0 0" justifyContent="flex-end">
      <Flex mb={32}>
        <HiddenAssetsAnimation />
      </Flex>
    </Half>
    <Half flex="7 0 0">
      <EmptyState
        justifyContent="flex-start"
        title={translate('hidden_assets.empty_state.title')}
        body={translate('hidden_assets.empty_state.body')}
      />
    </Half>
  </Flex>
);
