import { useEffect, useState } from 'react';
import { fetchEuroPrice } from '~/api/currencyRates';
import { getWireReference, type WireReferenceRequest } from '~/api/fiatPurchase';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { Link } from '~/components/atoms/Link';
import { Picture } from '~/components/atoms/Picture';
import { Subtitle } from '~/components/atoms/Subtitle';
import { AppBar } from '~/components/molecules/AppBar';
import { IconButton } from '~/components/molecules/IconButton';
import { IconCaption } from '~/components/molecules/IconCaption';
import { ListItem } from '~/components/molecules/ListItem';
import { Tabs } from '~/components/molecules/Tabs';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { isDesktop } from '~/native/device';
import type { MaybeAsset } from '~/store/assets/selectors';
import type { WireTransferData } from '~/store/remoteConfig/settings';
import { translate } from '~/translations';
import {
  getNotes,
  getTabs,
  makeGetWireTransferData,
  parseNote,
  WIRE_TYPES,
  writeDetails,
} from './WireTransferDetails';

/** English in every language, and what stays when nobody answers. */
const LOADING = 'Loading...';

const Frame = styled(Flex)`
  width: 64px;
  height: 64px;
  border: 1px solid ${colors.ink200};
  border-radius: 50%;
`;

const Price = styled(Heading)`
  margin: 8px 16px 16px;
  text-align: center;
  overflow-wrap: anywhere;
`;

const Remarks = styled(Flex)`
  gap: 8px;
  padding: 16px;
`;

type WireTransferPageProps = {
  /** Of the asset to buy. */
  readonly id: string;
  readonly asset: MaybeAsset;
  /** Where the user gets it. */
  readonly address?: string;
  readonly ethAddress?: string;
  /** The wallet's internal identity. */
  readonly uid: string;
  readonly wireTransferData: WireTransferData;
  /** In euros, where it is not the market's. */
  readonly fixedRate: string;
  readonly onBack: () => void;
  readonly copy: (text: string) => () => void;
  readonly share: (reference: string, details: string) => void;
};

/** Tells how to buy an asset by a bank transfer. */
export function WireTransferPage({
  id,
  asset: { symbol = '', img },
  address,
  ethAddress,
  uid,
  wireTransferData,
  fixedRate,
  onBack,
  copy,
  share,
}: WireTransferPageProps) {
  const [index, setIndex] = useState(0);
  const reference = useFetchReference({ address, ethAddress, asset: symbol, uid });
  const rate = useFetchRate(symbol, fixedRate);
  const wireType = WIRE_TYPES[index]!;
  const getDetail = makeGetWireTransferData(wireType, id, wireTransferData);
  const details = [
    ['benificiary', getDetail('beneficiary')],
    ['iban', getDetail('iban')],
    ['bic', getDetail('bic')],
    // Some write it as one text.
    ['bank', [getDetail('bank', [])].flat().join('\n')],
  ] as const;

  return (
    <FlexTemplate
      data-hook="wire-transfer-page"
      appBar={
        <AppBar
          title={translate('wire_transfer.title', { symbol })}
          leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
        />
      }
      callToAction={
        !isDesktop() && (
          <IconButton
            block
            icon="share"
            disabled={!reference}
            onClick={() => share(reference!, writeDetails(wireTransferData, getDetail))}
            data-hook="share-button"
          >
            {translate('wire_transfer.cta')}
          </IconButton>
        )
      }
    >
      <div>
        <Flex alignItems="center" mt={16}>
          <Frame justifyContent="center" alignItems="center">
            <Picture src={img} alt={symbol} width={40} height={40} />
          </Frame>
          <Price level={6}>{`1 ${symbol} ${fixedRate ? '=' : '≈'} ${rate ?? LOADING} €`}</Price>
        </Flex>
        <Tabs
          active={index}
          onTabClick={(_, place) => setIndex(place)}
          tabs={getTabs(wireTransferData, id).map((text) => ({ text }))}
        />
        <Detail
          label={translate('wire_transfer.reference.label')}
          value={reference ?? LOADING}
          isWarning
          data-hook="wire-reference"
        />
        <Remarks>
          <IconCaption color="warning800">{translate('wire_transfer.reference.note')}</IconCaption>
        </Remarks>
        {details.map(([name, value = '']) => (
          <Detail
            key={name}
            label={translate(`wire_transfer.${name}.label`)}
            value={value}
            onClick={copy(value)}
            data-hook={`wire-${name}`}
          />
        ))}
        <Remarks>
          {getNotes(wireType, id, wireTransferData).map((note) => (
            <IconCaption key={note} color="ink500">
              <WireTransferNote note={note} />
            </IconCaption>
          ))}
        </Remarks>
      </div>
    </FlexTemplate>
  );
}

type DetailProps = {
  readonly label: string;
  /** Keeps its lines. */
  readonly value: string;
  readonly isWarning?: boolean;
  readonly onClick?: () => void;
  readonly 'data-hook'?: string;
};

const Detail = ({ label, value, isWarning = false, onClick, ...others }: DetailProps) => (
  <ListItem
    disabled={!onClick}
    onClick={onClick}
    trailingNode={
      <Subtitle preformatted color={isWarning ? 'warning800' : 'ink'}>
        {value}
      </Subtitle>
    }
    {...others}
  >
    <Subtitle color="ink500">{label}</Subtitle>
  </ListItem>
);

function WireTransferNote({ note }: { readonly note: string }) {
  const { before, link, after } = parseNote(note);
  return (
    <>
      {before}
      {link && <Link href={link.url}>{link.anchor}</Link>}
      {after}
    </>
  );
}

/** What the user writes into the transfer. Nothing until the answer has come, and after a failure. */
function useFetchReference({ address, ethAddress, asset, uid }: Partial<WireReferenceRequest>) {
  return useAnswer(async () => {
    // Money that is sent for an unknown asset would find nobody.
    if (!address || !ethAddress || !asset) return undefined;
    const { data } = await getWireReference({ address, ethAddress, asset, uid: uid ?? '' });
    return data?.reference ?? '';
  }, asset);
}

/** What a whole unit costs in euros. */
function useFetchRate(symbol: string, fixedRate: string) {
  const priced = ['WBTC', 'pBTC'].includes(symbol) ? 'BTC' : symbol;
  const price = useAnswer(async () => (fixedRate || !priced ? undefined : fetchEuroPrice(priced)), symbol);
  return fixedRate || price;
}

/** Asks once for each subject, and forgets the answer when the page has closed before. */
function useAnswer(ask: () => Promise<string | undefined>, subject: string | undefined) {
  const [answer, setAnswer] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer counts as long as the subject does.
  useEffect(() => {
    let isWanted = true;
    ask().then((text) => isWanted && setAnswer(text), console.warn);
    return () => {
      isWanted = false;
    };
  }, [subject]);
  return answer;
}
