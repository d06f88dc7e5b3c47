/*
 * Maps names to page templates and full-page organisms filled with sample content, and passes the
 * map to InFrames. The bar, the button and the long text are shared between entries, so that
 * templates can be compared on equal content. Templates that report scrolling are wrapped in
 * Scrolled, which feeds them an app bar and a listener and shows the distance in that bar.
 */
import { type ReactElement, type UIEvent, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { Frame, FrameBox } from '~/components/atoms/WebPage';
import { ErrorPage } from '~/components/organisms/ErrorPage';
import { Info } from '~/components/organisms/Info';
import { Loader } from '~/components/organisms/Loader/Loader';
import { Success } from '~/components/organisms/Success';
import { styled } from '~/components/styled';
import { ClassicFullTemplate } from '~/components/templates/ClassicFullTemplate';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { FullTemplate } from '~/components/templates/FullTemplate';
import { GenericTemplate } from '~/components/templates/GenericTemplate';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import { PageTemplate } from '~/components/templates/PageTemplate';
import { colors } from '~/components/theme/colors';
import { InFrames } from './exhibits';

/**
 * The height of 56px appears again as `verticalMargin` of the FrameBox under WebPage, which has
 * this bar above it; keep the two equal.
 */
const Bar = styled(Flex)`
  height: 56px;
  padding: 0 16px;
  background-color: ${colors.secondary};
  color: ${colors.white};
`;

/**
 * React elements are immutable, so one instance can stand in several templates at once.
 */
const bar = <Bar justifyContent="center">The app bar</Bar>;
const ignore = () => {};
const action = <Button block>Go on</Button>;
/**
 * The names double as keys and must stay distinct.
 */
const long = (
  <Flex mx={16}>
    {['First', 'Second', 'Third', 'Fourth', 'Fifth', 'Sixth', 'Last'].map((name) => (
      <Body key={name}>
        {name} paragraph of a page that is longer than the screen, so that one sees what scrolls and what
        stays.
      </Body>
    ))}
  </Flex>
);

/** A page as the navigator draws it. */
const PageBox = styled(Flex)`
  height: 100vh;
`;

/**
 * In the entries with Scrolled the props are spread last, so its `appBar` and `onScroll` reach the
 * template whatever is set before them. The others take the fixed `bar`, or none. PageBox wraps
 * the entries that need a parent as high as the window. The `src` under WebPage is only a query,
 * which the browser resolves against the current address; it names the Success entry, so renaming
 * that key means changing it too. Both loaders come after the long text, to have a page beneath
 * them.
 */
export const templates: Readonly<Record<string, ReactElement>> = {
  FlexTemplate: (
    <Scrolled>
      {(props) => (
        <FlexTemplate callToAction={action} {...props}>
          {long}
        </FlexTemplate>
      )}
    </Scrolled>
  ),
  MainPageTemplate: (
    <Scrolled>
      {(props) => (
        <MainPageTemplate initialScrollTop={40} {...props}>
          {long}
        </MainPageTemplate>
      )}
    </Scrolled>
  ),
  PageTemplate: (
    <PageBox>
      <PageTemplate appBar={bar} callToAction={action} withFlex>
        {long}
      </PageTemplate>
    </PageBox>
  ),
  GenericTemplate: <GenericTemplate>{long}</GenericTemplate>,
  FullTemplate: (
    <FullTemplate color="white">
      <Heading level={5} color="white">
        Your wallet is ready
      </Heading>
      <Button variant="outlineWhite">Go on</Button>
    </FullTemplate>
  ),
  ClassicPageTemplate: (
    <PageBox>
      <ClassicPageTemplate appBar={bar} callToAction={action}>
        {long}
      </ClassicPageTemplate>
    </PageBox>
  ),
  Info: (
    <Info
      hasCloseButton
      onClose={ignore}
      mainCtaLabel="Back up now"
      onMainCtaClick={ignore}
      hasSecondaryCta
      secondaryCtaLabel="Not now"
      onSecondaryCtaClick={ignore}
    >
      <h2>Your wallet has no backup yet</h2>
      <p>Without one, nobody can give you your money back when this device is lost, stolen or broken.</p>
    </Info>
  ),
  Success: (
    <Success
      title="We received your request!"
      text="A member of our support team will follow up with you as soon as possible."
      buttonLabel="Ok"
      onClick={ignore}
    />
  ),
  ErrorPage: (
    <ErrorPage onClick={ignore}>
      <h1>Your transaction was not sent</h1>
      <p>The network took too long to answer. Your money is still in your wallet, and you can try again.</p>
    </ErrorPage>
  ),
  Loader: (
    <>
      {long}
      <Loader />
    </>
  ),
  'Loader solid': (
    <>
      {long}
      <Loader solid />
    </>
  ),
  WebPage: (
    <PageBox>
      {bar}
      {/* Itself refuses a page of the application's own address, and there is no other here. */}
      <FrameBox verticalMargin={56}>
        <Frame title="Success" src="?template=Success" />
      </FrameBox>
    </PageBox>
  ),
  ClassicFullTemplate: (
    <ClassicFullTemplate color="white">
      <p>Something went wrong.</p>
    </ClassicFullTemplate>
  ),
};

export const Templates = () => <InFrames screens={templates} />;

/**
 * The child is a function, not an element, because the bar and the listener exist only inside
 * Scrolled and have to be passed on as props. This way Scrolled needs to know nothing about the
 * template it serves.
 */
type ScrolledProps = {
  readonly children: (props: {
    appBar: ReactElement;
    onScroll: (event: UIEvent<HTMLElement>) => void;
  }) => ReactElement;
};

/** A page that knows how far it has scrolled. */
function Scrolled({ children }: ScrolledProps) {
  // Stays 0 until the first scroll event, even where the template is given an `initialScrollTop`.
  // Each event renders the template again with a new bar. Browsers may report fractions of a
  // pixel, hence the rounding: 40.4 is shown as 40.
  const [scrollTop, setScrollTop] = useState(0);
  return (
    <PageBox>
      {children({
        appBar: (
          <Bar justifyContent="center" data-hook="bar">
            Scrolled by {Math.round(scrollTop)} px
          </Bar>
        ),
        // `currentTarget` is the element that carries the listener, whereas `target` could be
        // something nested in it. It is read at once, since it is only set while the event is
        // being handled.
        onScroll: ({ currentTarget }) => setScrollTop(currentTarget.scrollTop),
      })}
    </PageBox>
  );
}
