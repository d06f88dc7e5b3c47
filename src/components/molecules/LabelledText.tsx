/*
 * Stacks a label over its value in an underlined box that shares a wrapping row with others.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Flex } from '../atoms/Flex';
import { Overline } from '../atoms/Overline';
import { Subtitle } from '../atoms/Subtitle';
import { styled } from '../styled';
import { colors } from '../theme/colors';

/**
 * In a row 360px wide the least width is 164px: two boxes leave 32px for gaps, a third wraps. A
 * box alone on its line grows to fill it.
 */
const Box = styled(Flex)`
  min-width: calc(50% - 16px);
  margin-bottom: 8px;
  border-bottom: 1px solid ${colors.ink200};
  user-select: none;
`;

const Label = styled(Overline)`
  margin: 0 0 8px;
`;

const Value = styled(Subtitle)`
  margin: 0 0 8px;
  overflow-wrap: anywhere;
`;

type LabelledTextProps = Omit<ComponentProps<typeof Box>, 'title' | 'children'> & {
  readonly title: ReactNode;
  readonly value: ReactNode;
};

/** A figure under its name. Two stand side by side in a row that wraps. */
export const LabelledText = ({ title, value, ...others }: LabelledTextProps) => (
  <Box flex="1 1 auto" {...others}>
    <Label>{title}</Label>
    <Value>{value}</Value>
  </Box>
);
