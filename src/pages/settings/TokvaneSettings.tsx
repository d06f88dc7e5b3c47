/*
 * Draws three switches over preference flags in the store: banner, and under it notifications and
 * airdrop. The flags come in through selectors, each press goes out as dispatched actions, and the
 * new state comes back as props, so the page holds no state of its own. Banner rules the other
 * two: while it is off their switches are disabled, and pressing it writes all three flags.
 */
import { Body } from '~/components/atoms/Body';
import { Flex } from '~/components/atoms/Flex';
import { Switch } from '~/components/atoms/Switch';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { styled } from '~/components/styled';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { colors } from '~/components/theme/colors';
import { popPage } from '~/store/navigator/actions';
import { setOfferingAirdrop, setOfferingBanner, setOfferingNotifications } from '~/store/preferences/actions';
import {
  isOfferingAirdropEnabled,
  isOfferingBannerEnabled,
  isOfferingNotificationsEnabled,
} from '~/store/preferences/selectors';
import type { RootState } from '~/store/reducer';
import { translate } from '~/translations';

/**
 * The line is drawn only between two neighbouring items, so the first has none above it.
 */
const Item = styled.div`
  padding: 16px 0;
  & + & {
    border-top: 1px solid ${colors.ink200};
  }
`;

type TokvaneSettingsProps = {
  /** Whether the token sales may use the wallet at all. */
  readonly banner: boolean;
  /**
   * This flag and airdrop are shown as stored, also while banner is off and their switches cannot
   * be pressed.
   */
  readonly notifications: boolean;
  readonly airdrop: boolean;
  readonly onGoBack: () => void;
  readonly handleTokvaneSettingClick: (enable: boolean) => void;
  readonly onNotificationsClick: (enable: boolean) => void;
  readonly onAirdropClick: (enable: boolean) => void;
};

/** What the token sales may do in the wallet. Only remote content leads here. */
export const TokvaneSettings = connect(
  (state: RootState) => ({
    banner: isOfferingBannerEnabled(state),
    notifications: isOfferingNotificationsEnabled(state),
    airdrop: isOfferingAirdropEnabled(state),
  }),
  (dispatch) => ({
    onGoBack: () => void dispatch(popPage()),
    handleTokvaneSettingClick(enable: boolean) {
      // All three take the same value, so an earlier mix is not kept: with airdrop off, switching
      // banner off and on again leaves airdrop on.
      for (const set of [setOfferingBanner, setOfferingNotifications, setOfferingAirdrop])
        dispatch(set(enable));
    },
    // Writes one flag and leaves banner as it is, so banner can stay on with both of the others
    // off.
    onNotificationsClick: (enable: boolean) => void dispatch(setOfferingNotifications(enable)),
    onAirdropClick: (enable: boolean) => void dispatch(setOfferingAirdrop(enable)),
  }),
)((props: TokvaneSettingsProps) => {
  // The names stay literal types through the const assertion, and serve as React key and as part
  // of the translation keys, such as tokvane_settings.items.ico_airdrop.title. Renaming one means
  // renaming its texts too.
  const items = [
    { name: 'tokvane', isOn: props.banner, onClick: props.handleTokvaneSettingClick },
    { name: 'ico_push_notifications', isOn: props.notifications, onClick: props.onNotificationsClick },
    { name: 'ico_airdrop', isOn: props.airdrop, onClick: props.onAirdropClick },
  ] as const;
  return (
    <ClassicPageTemplate
      className="tokvane-settings"
      appBar={
        <AppBar leftIcons={[{ icon: 'close', onClick: props.onGoBack }]}>
          {translate('tokvane_settings.title')}
        </AppBar>
      }
    >
      {items.map(({ name, isOn, onClick }) => {
        const title = translate(`tokvane_settings.items.${name}.title`);
        return (
          <Item key={name} className="tokvane-settings__item item">
            <Flex className="item__header" direction="row" justifyContent="space-between" alignItems="center">
              <Body color="primary" mt="0" mb="0">
                {title}
              </Body>
              <Switch
                aria-label={title}
                // It brings room of its own, and would stand out of line.
                style={{ marginRight: -11 }}
                isOn={isOn}
                disabled={name !== 'tokvane' && !props.banner}
                onClick={onClick}
              />
            </Flex>
            <Body level={2} className="item__content" mt={8} mb="0">
              {translate(`tokvane_settings.items.${name}.description`)}
            </Body>
          </Item>
        );
      })}
    </ClassicPageTemplate>
  );
});
