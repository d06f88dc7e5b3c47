/*
 * Shows the price, the payment reference and the bank details for buying an asset by bank
 * transfer. The index of the chosen tab picks the kind of transfer, and the reader made for that
 * kind feeds both the rows and the message to share. The reference and the market rate come from
 * hooks, with a loading text in their place until they arrive. The notes below the rows follow the
 * same kind of transfer. Desktops get no share button.
 */
import { useState } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { Heading } from '~/components/atoms/Heading';
import { Picture } from '~/components/atoms/Picture';
import { AppBar } from '~/components/molecules/AppBar';
import { IconButton } from '~/components/molecules/IconButton';
import { IconCaption } from '~/components/molecules/IconCaption';
import { Tabs } from '~/components/molecules/Tabs';
import { styled } from '~/components/styled';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { colors } from '~/components/theme/colors';
import { isDesktop } from '~/native/device';
import type { MaybeAsset } from '~/store/assets/selectors';
import type { WireTransferData } from '~/store/remoteConfig/settings';
import { translate } from '~/translations';
import { useFetchRate, useFetchReference } from './WireTransferAnswers';
import { getNotes, getTabs, makeGetWireTransferData, WIRE_TYPES, writeDetails } from './WireTransferDetails';
import { WireTransferNote, WireTransferRow } from './WireTransferRows';

/** English in every language, and what stays when nobody answers. */
const LOADING = 'Loading...';

const Frame = styled(Flex)`
  width: 64px;
  height: 64px;
  border: 1px solid ${colors.ink200};
  border-radius: 50%;
`;

/**
 * A long rate or symbol may break at any character, so it wraps instead of widening the row.
 */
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
  /**
   * Needed next to `address`: the reference is not asked for while either is missing.
   */
  readonly ethAddress?: string;
  /** The wallet's internal identity. */
  readonly uid: string;
  readonly wireTransferData: WireTransferData;
  /** In euros, where it is not the market's. */
  readonly fixedRate: string;
  readonly onBack: () => void;
  /**
   * Called once for each detail row while rendering, so the outer call must only return the
   * handler and copy nothing itself.
   */
  readonly copy: (text: string) => () => void;
  /**
   * Runs only with a reference that has arrived, because the button is disabled until then. That
   * is what the `!` at the call relies on.
   */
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
  // One number serves two lists: it marks the active tab and indexes `WIRE_TYPES`. The texts of
  // `getTabs` must keep the same order, 0 for "sepa" and 1 for "instantSepa".
  const [index, setIndex] = useState(0);
  // An asset without a symbol gives an empty text here. The hook then asks nothing, and the row
  // keeps the loading text.
  const reference = useFetchReference({ address, ethAddress, asset: symbol, uid });
  // A fixed rate is returned at once without a request, and the price then reads "=" instead of
  // "≈".
  const rate = useFetchRate(symbol, fixedRate);
  const wireType = WIRE_TYPES[index]!;
  const getDetail = makeGetWireTransferData(wireType, id, wireTransferData);
  // The first item of each pair is the row's key and part of its translation key and `data-hook`,
  // so its spelling matters beyond this list. A bank given as one text or as a list ends up the
  // same way: ['Fast Bank', 'Hamburg'] becomes two lines, and a missing bank becomes an empty
  // text.
  const details = [
    ['benificiary', getDetail('beneficiary')],
    ['iban', getDetail('iban')],
    ['bic', getDetail('bic')],
    // Some write it as one text.
    ['bank', [getDetail('bank', [])].flat().join('\n')],
  ] as const;

  // The reference row gets no click handler, which makes its text selectable, while the detail
  // rows copy their value on a press. Notes are keyed by their text, so a list should not hold the
  // same one twice.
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
        <WireTransferRow
          label={translate('wire_transfer.reference.label')}
          value={reference ?? LOADING}
          isWarning
          data-hook="wire-reference"
        />
        <Remarks>
          <IconCaption color="warning800">{translate('wire_transfer.reference.note')}</IconCaption>
        </Remarks>
        {details.map(([name, value = '']) => (
          <WireTransferRow
            key={name}
            label={translate(`wire_transfer.${name}.label`)}
            value={value}
            onClick={copy(value)}
            data-hook={`wire-${name}`}
          />
        ))}
        <Remarks>
          {getNotes(wireType, id, wireTransferData).map((note) => (
            <WireTransferNote key={note} note={note} />
          ))}
        </Remarks>
      </div>
    </FlexTemplate>
  );
}
