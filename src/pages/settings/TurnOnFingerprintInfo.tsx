import { connect } from '~/components/connect';
import { asTitle } from '~/components/focus';
import { Info } from '~/components/organisms/Info';
import type { BiometricType } from '~/native/biometrics';
import { getBiometricType } from '~/store/device/selectors';
import { popPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';

type TurnOnFingerprintInfoProps = { readonly biometricType: BiometricType; readonly onClose: () => void };

/** Tells how to get the quick unlock. Only remote content leads here. */
export const TurnOnFingerprintInfo = connect(
  (state: RootState) => ({ biometricType: getBiometricType(state) }),
  (dispatch) => ({ onClose: () => void dispatch(popPage()) }),
)(({ biometricType, onClose }: TurnOnFingerprintInfoProps) => {
  // The texts on fingerprints begin with the question whether the device can handle them.
  const section = `turn_on_${biometricType === 'none' ? 'fingerprint' : biometricType}_info` as const;
  return (
    <Info
      hasCloseButton
      onClose={onClose}
      hasSecondaryCta={false}
      mainCtaLabel={translate(`${section}.cta_alt`)}
      onMainCtaClick={onClose}
    >
      <p {...asTitle}>{translate(`${section}.text_alt`)}</p>
    </Info>
  );
});
