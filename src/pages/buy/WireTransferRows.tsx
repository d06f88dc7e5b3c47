import { Link } from '~/components/atoms/Link';
import { Subtitle } from '~/components/atoms/Subtitle';
import { IconCaption } from '~/components/molecules/IconCaption';
import { ListItem } from '~/components/molecules/ListItem';
import { styled } from '~/components/styled';
import { parseNote } from './WireTransferDetails';

/** What no press copies can be selected. */
const Value = styled(Subtitle)<{ readonly isSelectable: boolean }>`
  ${({ isSelectable }) => isSelectable && 'user-select: text; cursor: text;'}
`;

type WireTransferRowProps = {
  readonly label: string;
  /** Keeps its lines. */
  readonly value: string;
  readonly isWarning?: boolean;
  readonly onClick?: () => void;
  readonly 'data-hook'?: string;
};

/** A line of what a bank asks for. */
export const WireTransferRow = ({
  label,
  value,
  isWarning = false,
  onClick,
  ...others
}: WireTransferRowProps) => (
  <ListItem
    disabled={!onClick}
    onClick={onClick}
    trailingNode={
      <Value preformatted isSelectable={!onClick} color={isWarning ? 'warning800' : 'ink'}>
        {value}
      </Value>
    }
    {...others}
  >
    <Subtitle color="ink500">{label}</Subtitle>
  </ListItem>
);

/** A remark, with its link. */
export function WireTransferNote({ note }: { readonly note: string }) {
  const { before, link, after } = parseNote(note);
  return (
    <IconCaption color="ink500">
      {before}
      {link && (
        <Link href={link.url} fontSize="sizeSmall">
          {link.anchor}
        </Link>
      )}
      {after}
    </IconCaption>
  );
}
