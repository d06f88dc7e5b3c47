/*
 * Asks what a reset should delete besides what it always does, then hands the two answers to
 * resetApplication. The answers start as no and live in the component, so going back discards
 * them. The first choice is fixed and only informs. Deleting all data is open only to those with a
 * backup, and it includes the contacts, whose own choice is ticked and locked meanwhile.
 */
import { type ChangeEvent, type ReactNode, useId, useState } from 'react';
import { Body } from '~/components/atoms/Body';
import { Button } from '~/components/atoms/Button';
import { Checkbox } from '~/components/atoms/Checkbox';
import { Flex } from '~/components/atoms/Flex';
import { Label } from '~/components/atoms/Label';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { isDesktop } from '~/native/device';
import { popPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import { resetApplication } from '~/store/ui/actions';
import { isBackedUp } from '~/store/vault/selectors';
import { translate } from '~/translations';

type ResetApplicationConfirmProps = {
  /** Without the backup phrase, deleting the key store would lose the wallet. */
  readonly backupDone: boolean;
  readonly onGoBack: () => void;
  /**
   * The first is true whenever the second is, since toggleAllData sets both and the contacts can't
   * be unticked while all data is chosen.
   */
  readonly onConfirm: (deleteContacts: boolean, deleteAllData: boolean) => void;
};

/** Says what a reset takes away, and lets the user add to it. */
export const ResetApplicationConfirm = connect(
  (state: RootState) => ({ backupDone: isBackedUp(state) }),
  (dispatch) => ({
    onGoBack: () => void dispatch(popPage()),
    onConfirm: (deleteContacts: boolean, deleteAllData: boolean) =>
      void dispatch(resetApplication(deleteContacts, deleteAllData)),
  }),
)(({ backupDone, onGoBack, onConfirm }: ResetApplicationConfirmProps) => {
  const [deleteContacts, setDeleteContacts] = useState(false);
  const [deleteAllData, setDeleteAllData] = useState(false);
  // Ticking all data ticks the contacts too. Unticking it leaves them as they are: false || true
  // stays true, so after on and off the contacts are still ticked, but can be changed again.
  const toggleAllData = (isChecked: boolean) => {
    setDeleteAllData(isChecked);
    setDeleteContacts(isChecked || deleteContacts);
  };
  return (
    <ClassicPageTemplate
      className="reset-application-confirm"
      appBar={
        <AppBar leftIcons={[{ icon: 'chevron_left', onClick: onGoBack }]}>
          {translate('reset_application_confirm.title')}
        </AppBar>
      }
      callToAction={
        <Button fullWidth variant="danger" onClick={() => onConfirm(deleteContacts, deleteAllData)}>
          {translate('reset_application_confirm.start_reset')}
        </Button>
      }
    >
      <Body mt="0">
        {translate('reset_application_confirm.message_action')}
        <br />
        {translate(
          isDesktop()
            ? 'reset_application_confirm.message_aftermath_desktop'
            : 'reset_application_confirm.message_aftermath',
        )}
      </Body>
      <Choice checked disabled>
        {translate('reset_application_confirm.delete_token_custom_details')}
      </Choice>
      <Choice checked={deleteContacts} disabled={deleteAllData} onChange={setDeleteContacts}>
        {translate('reset_application_confirm.delete_contacts')}
      </Choice>
      <Choice
        checked={deleteAllData}
        disabled={!backupDone}
        labelColor={backupDone ? 'ink' : 'ink300'}
        onChange={toggleAllData}
      >
        {translate('reset_application_confirm.delete_all')}
        <br />
        {translate('reset_application_confirm.need_backup')}
      </Choice>
    </ClassicPageTemplate>
  );
});

/**
 * The parent owns the state; a choice only shows it and reports the wish to change it.
 */
type ChoiceProps = {
  readonly checked: boolean;
  readonly disabled: boolean;
  /**
   * Disabling does not by itself change the colour of the label. The page passes ink300 for all
   * data when there is no backup, while the locked contacts stay in ink.
   */
  readonly labelColor?: 'ink' | 'ink300';
  /**
   * May be left out for a choice that is fixed, such as the first one on the page.
   */
  readonly onChange?: (isChecked: boolean) => void;
  readonly children: ReactNode;
};

/**
 * A function declaration is hoisted, so the page above can use it.
 */
function Choice({ checked, disabled, labelColor = 'ink', onChange, children }: ChoiceProps) {
  // Joins the label to its checkbox. Each choice gets an ID of its own, so several can stand on
  // one page.
  const id = useId();
  return (
    <Flex direction="row" alignItems="center" mt={16}>
      <Checkbox
        id={id}
        checked={checked}
        disabled={disabled}
        onChange={({ target }: ChangeEvent<HTMLInputElement>) => onChange?.(target.checked)}
      />
      <Label id={id} color={labelColor}>
        {children}
      </Label>
    </Flex>
  );
}
