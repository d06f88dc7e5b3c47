/*
 * Lays out the advanced settings of a payment in a sheet and reports each change to its parent,
 * without keeping a copy. The blockchain and priorityInputType decide which fields appear: chips
 * or a gas price, then the gas limit and the data on Ethereum. Values come down as props and go
 * back up through the change handlers, so a field shows a new value only once the parent has
 * passed it in. Confirming and cancelling are reported in the same way; show alone opens and
 * closes the sheet.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Button } from '~/components/atoms/Button';
import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { useFormInView } from '~/components/hooks/useFormInView';
import { ChipOptions } from '~/components/molecules/ChipOptions';
import { Sheet } from '~/components/molecules/Sheet';
import { styled } from '~/components/styled';
import { type Blockchain, ETHEREUM } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { type FeePriority, HIGH, LOW, MEDIUM } from '~/lib/feePriority';
import type { PriorityInputType } from '~/store/ui/newTransaction/actions';
import { translate } from '~/translations';
import { DataField } from './DataField';
import { PriorityField } from './PriorityField';
import { RangeField } from './RangeField';

const Form = styled(Flex)`
  gap: 24px;
  padding: 8px 16px 16px;
  /* What is wrong with the data comes into view with it. */
  & input {
    scroll-margin-bottom: 40px;
  }
`;

/**
 * Lets chips that do not fit in one row go on in the next.
 */
const Chips = styled(ChipOptions)`
  flex-wrap: wrap;
`;

/** What the payment costs, and what it carries beside its value. */
export type Settings = {
  readonly priority: FeePriority;
  /**
   * Counts on Ethereum only. Elsewhere the chips appear whatever it says.
   */
  readonly priorityInputType: PriorityInputType;
  /** In gwei. */
  readonly gasPrice: BigNumber | null;
  /** 0 leaves it to the preparation. */
  readonly gasLimit: number;
  readonly data?: string;
};

type SendDetailsProps = Settings & {
  /**
   * Closing the sheet itself calls onCancel, so it ends the same way as giving up the changes.
   */
  readonly show: boolean;
  /** Ethereum has a gas limit and data; elsewhere there is the priority alone. */
  readonly blockchain: Blockchain;
  /**
   * Left out, this and maxGas reach RangeField as undefined, and its own defaults apply: MIN_GAS
   * and 4000.
   */
  readonly minGas?: number;
  readonly maxGas?: number;
  /**
   * Not enough by itself: the data field also needs the blockchain to be Ethereum.
   */
  readonly showDataField?: boolean;
  /**
   * No errors must be undefined, here and in dataErrors. Confirm is disabled by
   * Boolean(gasPriceErrors || dataErrors), and an empty array is truthy, so [] would block the
   * button with no message to show.
   */
  readonly gasPriceErrors?: readonly string[];
  readonly dataErrors?: readonly string[];
  readonly onCancel: () => void;
  readonly onConfirm: () => void;
  readonly onPriorityChange: (priority: FeePriority) => void;
  /**
   * Taken from PriorityField, so the two signatures cannot drift apart.
   */
  readonly onGasPriceChange?: ComponentProps<typeof PriorityField>['onGasPriceChange'];
  readonly onGasLimitChange: (gasLimit: number) => void;
  readonly onDataChange: (data: string) => void;
  readonly onPasteClick: (field: 'data') => void;
  readonly onValidate: () => void;
};

/** The sheet for all that most payments can leave as it is. Every change counts at once; who closes it takes them back. */
export const SendDetails = ({
  show,
  blockchain,
  priority,
  priorityInputType,
  gasPrice,
  gasLimit,
  minGas,
  maxGas,
  data,
  showDataField = false,
  gasPriceErrors,
  dataErrors,
  onCancel,
  onConfirm,
  onPriorityChange,
  onGasPriceChange,
  onGasLimitChange,
  onDataChange,
  onPasteClick,
  onValidate,
}: SendDetailsProps) => {
  // Three cases follow. 'CHIPS' on Ethereum shows these chips, another input type on Ethereum
  // shows the gas price, and any other blockchain shows these chips again.
  const chips = <PriorityChipsField priority={priority} onPriorityChange={onPriorityChange} />;
  return (
    <Sheet title={translate('send_details.advanced_settings')} show={show} onClose={onCancel}>
      <Form ref={useFormInView<HTMLDivElement>()}>
        {priorityInputType === 'CHIPS' || blockchain !== ETHEREUM ? (
          <Labelled label={translate('send_details.priority')}>{chips}</Labelled>
        ) : (
          <PriorityField
            gasPrice={gasPrice}
            gasPriceErrors={gasPriceErrors}
            onGasPriceChange={onGasPriceChange}
            onValidate={onValidate}
          />
        )}
        {blockchain === ETHEREUM && (
          <Labelled label={translate('send_details.gas_limit')}>
            <RangeField
              minGas={minGas}
              maxGas={maxGas}
              gasLimit={gasLimit}
              onGasLimitChange={onGasLimitChange}
            />
          </Labelled>
        )}
        {blockchain === ETHEREUM && showDataField && (
          <Labelled label={translate('send_details.data_hex_label')}>
            <DataField
              data={data}
              dataErrors={dataErrors}
              onDataChange={onDataChange}
              onPasteClick={onPasteClick}
            />
          </Labelled>
        )}
        <Button block disabled={Boolean(gasPriceErrors || dataErrors)} onClick={onConfirm}>
          {translate('shared.confirm')}
        </Button>
      </Form>
    </Sheet>
  );
};

const Labelled = ({ label, children }: { readonly label: string; readonly children: ReactNode }) => (
  <div>
    <Caption color="ink600" style={{ marginBottom: 8 }}>
      {label}
    </Caption>
    {children}
  </div>
);

/**
 * The order is that of the chips on the screen. The labels are keys, not texts: they are
 * translated at each render, and as const keeps them literal so that translate can check them.
 */
const PRIORITIES = [
  [LOW, 'send_details.low'],
  [MEDIUM, 'send_details.normal'],
  [HIGH, 'send_details.high'],
] as const;

type PriorityChipsFieldProps = {
  readonly priority: FeePriority;
  readonly onPriorityChange: (priority: FeePriority) => void;
};

/**
 * Holds no selection of its own. The chip whose value equals priority is the selected one, so a
 * click shows only after the parent has changed that prop.
 */
const PriorityChipsField = ({ priority, onPriorityChange }: PriorityChipsFieldProps) => (
  <Chips
    items={PRIORITIES.map(([value, label]) => ({
      value: translate(label),
      selected: value === priority,
      // Also called for the chip that is already selected; the parent then gets the same value
      // once more.
      onClick: () => onPriorityChange(value),
    }))}
  />
);
