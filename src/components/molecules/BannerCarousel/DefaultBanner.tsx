/*
 * Lays out one banner as a row: a leading picture or icon, the shortened text, then whatever
 * `trailingNode` holds. The whole row takes the press through `pressable`. A picture wins where
 * the record has both, and with neither the leading box is left out, so no gap remains.
 */
import type { ComponentProps } from 'react';
import { truncate } from '~/lib/text';
import { Body } from '../../atoms/Body';
import { Flex } from '../../atoms/Flex';
import { asIcon, Icon } from '../../atoms/Icon/Icon';
import { Picture } from '../../atoms/Picture';
import { innerFocusRing, pressable } from '../../focus';
import type { BannerShape } from '../../shapes';
import { styled } from '../../styled';
import { colors } from '../../theme/colors';

const MAX_CONTENT_LENGTH = 47;

const Row = styled(Flex)`
  height: 100%;
  padding: 8px 16px;
  gap: 16px;
  color: ${colors.white};
  &:focus-visible {
    ${innerFocusRing}
  }
`;

/**
 * The same 40 pixels for a picture and an icon; `flex="none"` keeps a long text from squeezing
 * them.
 */
const Leading = styled(Flex)`
  width: 40px;
  height: 40px;
`;

/**
 * Without `min-width: 0` a flex item may refuse to shrink below its content.
 */
const Text = styled(Body)`
  min-width: 0;
  overflow-wrap: anywhere;
`;

type DefaultBannerProps = Omit<ComponentProps<typeof Row>, 'children'> & { readonly banner: BannerShape };

/** A picture or an icon, and a short text. */
export const DefaultBanner = ({
  banner: { content, leadingImg, leadingIcon, trailingNode, onClick },
  ...others
}: DefaultBannerProps) => (
  <Row direction="row" justifyContent="center" alignItems="center" {...pressable(onClick)} {...others}>
    {(leadingImg || leadingIcon) && (
      <Leading flex="none" justifyContent="center" alignItems="center">
        {leadingImg ? (
          <Picture src={leadingImg} width={40} height={40} />
        ) : (
          <Icon icon={asIcon(leadingIcon!)} fontSize="sizeIconLarge" />
        )}
      </Leading>
    )}
    <Text level={2} color="white" mt="0" mb="0">
      {truncate(content, MAX_CONTENT_LENGTH)}
    </Text>
    {trailingNode}
  </Row>
);
