import { Button } from '~/components/atoms/Button';
import { WithFadingTop } from '~/components/atoms/WithFadingTop';
import { connect } from '~/components/connect';
import { Alert } from '~/components/molecules/Alert';
import { AppBar } from '~/components/molecules/AppBar';
import { WithPrivacy } from '~/components/molecules/WithPrivacy';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { replacePage } from '~/store/navigator/actions';
import type { PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';

const Intro = styled(Alert)`
  flex: none;
  margin: 16px 16px 8px;
`;

/** In pixels. Who sees only the first words must see that there are more. */
const FADE = 24;

/** Two columns, the first one filled first, where there is room for them. */
const Words = styled.ol`
  display: grid;
  flex: none;
  grid-auto-flow: column;
  grid-template-rows: repeat(12, auto);
  padding: 0 16px ${FADE}px;
  @media (min-width: 375px) {
    grid-template-rows: repeat(6, auto);
    grid-template-columns: 1fr 1fr;
    column-gap: 32px;
    max-height: 340px;
    & > li {
      padding: 8px 0;
    }
  }
`;

const Row = styled.li`
  display: flex;
  align-items: baseline;
  gap: 12px;
  padding: 1px 0;
  border-bottom: 1px solid ${colors.ink200};
  line-height: 22px;
`;

const Position = styled.span`
  min-width: 20px;
  color: ${colors.ink500};
  text-align: right;
`;

type ShowBackupPageProps = PageProps<'SHOW_BACKUP'> & { readonly onStartVerification: () => void };

/** The words of the mnemonic, to be written down. */
export const ShowBackupPage = WithPrivacy(
  connect(null, (dispatch, { wordsList }: PageProps<'SHOW_BACKUP'>) => ({
    onStartVerification: () =>
      void dispatch(replacePage({ name: 'VERIFY_BACKUP', props: { words: wordsList } })),
  }))(({ wordsList, onStartVerification }: ShowBackupPageProps) => (
    <FlexTemplate
      appBar={<AppBar>{translate('show_backup.page_title')}</AppBar>}
      callToAction={
        <WithFadingTop gradientHeight={FADE}>
          <Button fullWidth onClick={onStartVerification} data-hook="show-backup-page-cta">
            {translate('show_backup.cta_label')}
          </Button>
        </WithFadingTop>
      }
      data-hook="show-backup-page"
    >
      <Intro title={translate('show_backup.alert_title')} data-hook="show-backup-alert">
        {translate('show_backup.alert_contents')}
      </Intro>
      {/* A browser that translates the page would send the words away, and show others to write down. */}
      <Words translate="no">
        {wordsList().map((word, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a word may occur twice, and none moves.
          <Row key={index}>
            <Position data-hook="show-backup-page-word-index">{index + 1}</Position>
            <span data-hook="show-backup-page-word">{word}</span>
          </Row>
        ))}
      </Words>
    </FlexTemplate>
  )),
);
