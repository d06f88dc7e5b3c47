/*
 * Renders notice components with fixed props, each group inside an Exhibit labelled with the
 * component's name. The markup is static except for the last exhibit: Snackbars is a component of
 * its own because it holds state, so its clicks render it again and leave the rest of Notices
 * alone.
 */
import { useState } from 'react';
import { Button } from '~/components/atoms/Button';
import { Alert, type AlertVariant } from '~/components/molecules/Alert';
import { AssetDetailsTitle } from '~/components/molecules/AssetDetailsTitle';
import { EmptyState } from '~/components/molecules/EmptyState';
import { IconCaption } from '~/components/molecules/IconCaption';
import { Snackbar } from '~/components/molecules/Snackbar/Snackbar';
import { Exhibit } from './exhibits';

/**
 * Each entry also becomes the key and the title of its Alert, so a duplicate would clash as a key.
 * The type rejects a name that is no AlertVariant, but a variant added to that type does not
 * appear until it is listed here.
 */
const ALERTS: readonly AlertVariant[] = [
  'primary',
  'secondary',
  'success',
  'warning',
  'danger',
  'dangerAlternative',
];

export const Notices = () => (
  <>
    <Exhibit name="Alert">
      {ALERTS.map((variant) => (
        <Alert key={variant} variant={variant} title={variant}>
          Zorva does not hold your keys and cannot recover your password
        </Alert>
      ))}
      <Alert variant="warning" backgroundColor="white">
        Without a title, on white
      </Alert>
    </Exhibit>
    <Exhibit name="EmptyState">
      <EmptyState
        icon="address_book"
        title="Empty Address Book"
        body="Save your frequently used Ethereum and Bitcoin addresses"
        button={{ text: 'Create new', onClick: () => {} }}
      />
      <EmptyState icon="trending_up" isIconGreyScale title="The exchange is unreachable" />
      <EmptyState title="No trades to show" />
    </Exhibit>
    <Exhibit name="IconCaption">
      <IconCaption>The recipient is a contract, which may need more gas than usual</IconCaption>
      <IconCaption icon="warning" color="danger" captionColor="ink" iconSize="sizeIconBase" iconMargins={8}>
        Other colours, a larger icon
      </IconCaption>
    </Exhibit>
    <Exhibit name="AssetDetailsTitle">
      <AssetDetailsTitle icon="chevron_right">Transactions</AssetDetailsTitle>
      <AssetDetailsTitle color="danger">Without an icon</AssetDetailsTitle>
    </Exhibit>
    <Exhibit name="Snackbar">
      <Snackbars />
    </Exhibit>
  </>
);

function Snackbars() {
  // This flag picks icon, colour and text together, so they change as one set. It is independent
  // of `show`: the text can be swapped while the snackbar is hidden, and the next press on Show
  // brings the new one.
  const [isLong, setIsLong] = useState(false);
  const [show, setShow] = useState(true);
  // The relative position and hidden overflow make this box the frame for anything inside that is
  // positioned absolutely, and cut off what slides past its edge.
  return (
    <div style={{ position: 'relative', overflow: 'hidden', height: 160, paddingTop: 112 }}>
      <Snackbar
        show={show}
        icon={isLong ? 'warning' : 'info'}
        color={isLong ? 'danger' : 'ink'}
        text={isLong ? 'The order over 1234567890.123456789 WETH could not be cancelled' : 'Address copied'}
      />
      <Button onClick={() => setShow(!show)}>{show ? 'Hide' : 'Show'}</Button>
      <Button variant="transparent" onClick={() => setIsLong(!isLong)}>
        Another text
      </Button>
    </div>
  );
}
