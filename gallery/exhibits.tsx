import type { ReactNode } from 'react';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';

/** A group of components on the page, and a line of its table of contents. */
export const Room = ({ title, children }: { title: string; children: ReactNode }) => (
  <section id={idOf(title)}>
    <Heading level={5}>{title}</Heading>
    {children}
  </section>
);

export const idOf = (title: string): string => title.toLowerCase().replaceAll(' ', '-');

const Wall = styled(Flex)<{ readonly isDark: boolean }>`
  position: relative;
  gap: 12px;
  padding: 16px;
  border: 1px solid ${colors.ink200};
  border-radius: 4px;
  background-color: ${({ isDark }) => (isDark ? colors.secondary : colors.white)};
`;

type ExhibitProps = {
  readonly name: string;
  readonly children: ReactNode;
  readonly isDark?: boolean;
  /** Side by side, as many as fit. */
  readonly inRow?: boolean;
};

/** One component with its states. */
export const Exhibit = ({ name, children, isDark = false, inRow = false }: ExhibitProps) => (
  <Flex mt={16} data-hook={name}>
    <Caption color="ink500">{name}</Caption>
    <Wall
      isDark={isDark}
      direction={inRow ? 'row' : 'column'}
      wrap={inRow ? 'wrap' : 'nowrap'}
      alignItems={inRow ? 'center' : 'stretch'}
    >
      {children}
    </Wall>
  </Flex>
);

const Frame = styled.iframe`
  width: 100%;
  height: 560px;
  border: none;
`;

/** What fills a screen has a page of its own: `gallery.html?template=FlexTemplate`. */
export const InFrames = ({ screens }: { screens: object }) =>
  Object.keys(screens).map((name) => (
    <Exhibit key={name} name={name}>
      <Frame title={name} src={`?template=${name}`} loading="lazy" />
    </Exhibit>
  ));
