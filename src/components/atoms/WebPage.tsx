import type { ComponentProps, ReactEventHandler } from 'react';
import { toFrameAddress } from '~/lib/frameAddress';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { Flex } from './Flex';

/** As wide as its page, and by so many pixels less high than the screen. */
export const FrameBox = styled(Flex)<{ readonly verticalMargin: number }>`
  width: 100%;
  height: calc(100vh - ${({ verticalMargin }) => verticalMargin}px);
  background-color: ${colors.white};
`;

export const Frame = styled.iframe`
  width: 100%;
  height: 100%;
  border: none;
`;

/** Its scripts run, and its messages keep their origin. The page around it is out of their reach. */
const SANDBOX =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads';

type WebPageProps = Omit<ComponentProps<typeof FrameBox>, 'verticalMargin' | 'onLoad' | 'children'> & {
  readonly url: string;
  readonly onLoad?: ReactEventHandler<HTMLIFrameElement>;
  /** How high a bar above or below the page is, in pixels. */
  readonly verticalMargin?: number;
  /** The bottom navigation shows too. */
  readonly hasNavBar?: boolean;
};

/** A web page inside the application, between its bars. */
export const WebPage = ({ url, onLoad, verticalMargin = 56, hasNavBar = false, ...others }: WebPageProps) => (
  <FrameBox verticalMargin={verticalMargin * (hasNavBar ? 2 : 1)} {...others}>
    <Frame title={url} src={toFrameAddress(url, document.baseURI)} sandbox={SANDBOX} onLoad={onLoad} />
  </FrameBox>
);
