import { TextField } from '~/components/molecules/TextField';
import { translate } from '~/translations';

type DataFieldProps = {
  readonly data?: string;
  /** The first one is shown. */
  readonly dataErrors?: readonly string[];
  readonly onDataChange?: (data: string) => void;
  readonly onPasteClick?: (field: 'data') => void;
  readonly onFocus?: (field: 'dataField') => void;
};

/** What a payment of Ether tells the contract that it goes to. */
export const DataField = ({
  data = '',
  dataErrors = [],
  onDataChange = ignore,
  onPasteClick = ignore,
  onFocus = ignore,
}: DataFieldProps) => (
  <TextField
    label={translate('send_details.data_hex_placeholder')}
    value={data}
    error={dataErrors[0]}
    trailingIcon="copy"
    trailingIconLabel={translate('contact_detail.paste')}
    onChange={({ target }) => onDataChange(target.value)}
    onFocus={() => onFocus('dataField')}
    onMouseDownTrailingIcon={(event) => {
      // After a touch the browser makes a press of the mouse.
      event.preventDefault();
      onPasteClick('data');
    }}
  />
);

const ignore = (): void => {};
