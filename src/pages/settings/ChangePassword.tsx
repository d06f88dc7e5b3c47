/*
 * Lets the user replace the password, with the store judging the old one. Each change of the old
 * password goes into local state, and to the store for checking once its length is acceptable. The
 * new password comes from PasswordForm and takes one of two ways: straight to changePassword, or
 * into awaiting when it is submitted early. An awaiting password is sent as soon as canSubmit
 * turns true. Any change event inside the surrounding div bubbles up and drops it, so a password
 * is not sent after the user has gone on typing.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { WithPrivacy } from '~/components/molecules/WithPrivacy';
import { PasswordField } from '~/components/organisms/PasswordField';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { resetPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { changePassword, checkOldPassword, cleanup } from '~/store/ui/changePassword/actions';
import { error, oldPasswordIsValid } from '~/store/ui/changePassword/selectors';
import { translate } from '~/translations';
import { findLengthError } from '../onboarding/newPassword';
import { PasswordForm } from '../onboarding/PasswordForm';

type ChangePasswordProps = {
  readonly oldPasswordIsValid: boolean;
  /**
   * Shown at the old password's field; undefined when there is nothing to say.
   */
  readonly oldPasswordError?: string;
  readonly onBack: () => void;
  readonly changePassword: (password: string, oldPassword: string) => void;
  readonly checkOldPassword: (oldPassword: string) => void;
  readonly onUnmount: () => void;
};

/** Takes the old password, which is checked while it is typed, and the new one. */
export const ChangePassword = WithPrivacy(
  connect(
    (state: RootState) => ({
      oldPasswordIsValid: oldPasswordIsValid(state),
      oldPasswordError: error(state),
    }),
    (dispatch) => ({
      onBack: () => void dispatch(resetPage({ name: 'PREFERENCES' })),
      changePassword: (password: string, oldPassword: string) =>
        void dispatch(changePassword(password, oldPassword)),
      checkOldPassword: (oldPassword: string) => void dispatch(checkOldPassword(oldPassword)),
      onUnmount: () => void dispatch(cleanup()),
    }),
  )(
    ({
      oldPasswordIsValid,
      oldPasswordError,
      onBack,
      changePassword,
      checkOldPassword,
      onUnmount,
    }: ChangePasswordProps) => {
      const [oldPassword, setOldPassword] = useState('');
      /** The new one, once the user wants to go on while the old one is still checked. */
      const [awaiting, setAwaiting] = useState<string>();
      // The length is tested again here because a password of the wrong length is not sent for
      // checking. The answer in the store may then still be about an earlier text, and alone it
      // would not be enough.
      const canSubmit = oldPasswordIsValid && !findLengthError(oldPassword);
      // The effect event calls the latest onUnmount, while the empty dependency list keeps the
      // cleanup for the moment the page goes away.
      const leave = useEffectEvent(onUnmount);
      useEffect(() => () => leave(), []);

      // Reads the current awaiting and oldPassword without making them dependencies of the effect
      // below. Clearing awaiting afterwards keeps the same password from being sent again when
      // canSubmit next turns true.
      const submitAwaiting = useEffectEvent(() => {
        if (awaiting !== undefined) changePassword(awaiting, oldPassword);
        setAwaiting(undefined);
      });
      // Runs when canSubmit changes, not when a password starts to wait. With nothing waiting,
      // submitAwaiting sends nothing.
      useEffect(() => {
        if (canSubmit) submitAwaiting();
      }, [canSubmit]);

      const changeOldPassword = (password: string) => {
        if (!findLengthError(password)) checkOldPassword(password);
        setOldPassword(password);
      };

      return (
        <ClassicPageTemplate
          appBar={
            <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}>
              {translate('change_password.title')}
            </AppBar>
          }
          data-hook="change-password"
        >
          <Body mt="0">{translate('change_password.description')}</Body>
          {/* Whoever types on has not finished yet. */}
          <div onChange={() => setAwaiting(undefined)}>
            <PasswordField
              label={translate('change_password.enter_old_password')}
              value={oldPassword}
              error={oldPasswordError}
              onChange={({ target }) => changeOldPassword(target.value)}
              data-hook="old-password-field"
            />
            <PasswordForm
              canSubmit={canSubmit}
              onSubmit={(password) => changePassword(password, oldPassword)}
              onEarlySubmit={setAwaiting}
            />
          </div>
        </ClassicPageTemplate>
      );
    },
  ),
);
