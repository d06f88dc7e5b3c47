/*
 * Lays out the whole icon registry by name, then a chosen set of sizes, states and pictures. The
 * first exhibit is built from the keys of the registry, so an icon added there turns up without a
 * change here, while the other exhibits are written out by hand.
 */
import { asIcon, Icon, type IconName } from '~/components/atoms/Icon/Icon';
import { iconRegistry } from '~/components/atoms/Icon/iconRegistry';
import { getBiometricsIcon } from '~/components/biometricsIcons';
import { styled } from '~/components/styled';
import { Exhibit } from './exhibits';

/**
 * Icon names have no spaces, so overflow-wrap: anywhere is needed to break a long one inside the
 * 70 pixels.
 */
const Named = styled.div`
  display: flex;
  flex-direction: column;
  align-items: center;
  gap: 6px;
  width: 70px;
  font-size: 10px;
  text-align: center;
  overflow-wrap: anywhere;
`;

/**
 * Object.keys returns plain strings, hence the cast to IconName. The biometrics icon is asked for
 * with both kinds and with none, to show the fallback too. The last picture asks for
 * 'constructor', a name that every plain object inherits: a lookup that did not keep to own keys
 * would find a function there instead of no icon.
 */
export const Icons = () => (
  <>
    <Exhibit name="Icon names" inRow>
      {(Object.keys(iconRegistry) as IconName[]).map((name) => (
        <Named key={name}>
          <Icon icon={name} color="secondary" />
          {name}
        </Named>
      ))}
    </Exhibit>
    <Exhibit name="Icon sizes" inRow>
      <Icon icon="wallet" color="ink" fontSize="sizeIconSmall" />
      <Icon icon="wallet" color="ink" />
      <Icon icon="wallet" color="ink" fontSize="sizeIconLarge" />
      <Icon icon="wallet" color="ink" fontSize="sizeIconExtraLarge" />
      <Icon icon="wallet" color="ink" fontSize="sizeIconUnset" />
      <Icon icon="wallet" color="ink" fontSize="sizeIconLarge" autoWidth />
      <Icon icon="wallet" color="ink" fontSize="sizeIconLarge" autoHeight />
    </Exhibit>
    <Exhibit name="Icon states" inRow>
      <Icon icon="cached" color="primary" rotating />
      <Icon icon="bitcoin" color="primary" isGreyScale />
      <Icon icon="check" color="white" backgroundColor="success800" />
      <Icon icon="star" color={null} />
      <Icon icon={getBiometricsIcon('faceid')} color="ink" />
      <Icon icon={getBiometricsIcon('touchid')} color="ink" />
      <Icon icon={getBiometricsIcon()} color="ink" />
    </Exhibit>
    <Exhibit name="Icon pictures" inRow>
      <Icon icon="asset:ethereum.svg" />
      <Icon icon="asset:bitcoin.svg" />
      <Icon icon="asset:ethereum.svg" fontSize="sizeIconLarge" />
      <Icon icon="asset:litecoin.svg" fontSize="sizeIconExtraLarge" />
      <Icon icon="asset:qir.svg" fontSize="sizeIconExtraLarge" isGreyScale />
      <Icon icon={asIcon('constructor')} backgroundColor="ink200" data-hook="unknown" />
    </Exhibit>
  </>
);
