/*
 * Takes a description and an e-mail address for a report and keeps both in the form of the store,
 * not in the component. Typing dispatches a change, and leaving a field asks for its validation.
 * The errors and readyToSend come back through the selectors: the errors appear at the fields, and
 * readyToSend unlocks the button in the app bar, which sends the form values. As the text is in
 * the store, it does not depend on this page staying mounted.
 */
import { Caption } from '~/components/atoms/Caption';
import { TextArea } from '~/components/atoms/TextArea';
import { TranslatedMarkup } from '~/components/atoms/TranslatedMarkup';
import { connect } from '~/components/connect';
import { focusRing, keepFieldFocused, pressable } from '~/components/focus';
import { AppBar } from '~/components/molecules/AppBar';
import { TextField } from '~/components/molecules/TextField';
import { styled } from '~/components/styled';
import { ClassicPageTemplate } from '~/components/templates/ClassicPageTemplate';
import { colors } from '~/components/theme/colors';
import { environment } from '~/environment';
import { open } from '~/native/links';
import { resetPage } from '~/store/navigator/actions';
import type { RootState } from '~/store/reducer';
import type { Fields } from '~/store/ui/pageForm/form';
import { change, type ReportField, send, validate } from '~/store/ui/sendUsAReport/actions';
import * as form from '~/store/ui/sendUsAReport/selectors';
import { translate, translateText } from '~/translations';

const Description = styled(TextArea)`
  /* Less while the keyboard is open. */
  height: clamp(96px, 28vh, 240px);
`;

/** They stand as the remarks of text fields do. */
const FieldError = styled(Caption)`
  margin: 4px 12px 0;
`;
/**
 * Takes over the margins of FieldError, 4px above and 12px at the sides, and adds the space below
 * that parts one field from the next.
 */
const Hint = styled(FieldError)`
  margin-bottom: 24px;
`;

/**
 * The text comes with its own markup, so the link in it is styled from here. The focus ring
 * belongs to the whole text, which is what can be pressed.
 */
const PrivacyPolicy = styled(Caption)`
  border-radius: 4px;
  cursor: pointer;
  &:focus-visible {
    ${focusRing}
  }
  & a {
    color: ${colors.primary500};
    text-decoration: underline;
  }
`;

/**
 * Undefined means that there is no error. The description is marked as wrong as soon as there is a
 * list, whatever it holds.
 */
type Messages = readonly string[] | undefined;

type SendUsAReportProps = {
  /**
   * All the fields together, as sending and validating take them, while the two values below fill
   * the inputs.
   */
  readonly formData: Fields;
  readonly descriptionFieldValue?: string;
  readonly emailFieldValue?: string;
  readonly descriptionFieldErrors: Messages;
  readonly emailFieldErrors: Messages;
  /**
   * While it is false, the send button is disabled.
   */
  readonly readyToSend: boolean;
  readonly onBack: () => void;
  readonly onSendClick: (formData: Fields) => void;
  readonly onDescriptionValueChange: (value: string) => void;
  /**
   * The second argument is the browser's own verdict on an input of the type email. The
   * description has no such check, so its handler passes the value alone.
   */
  readonly onEmailValueChange: (value: string, isValidDOM: boolean) => void;
  /**
   * Gets the whole form and the name of the field that was left, so each field can be validated
   * when the user is done with it.
   */
  readonly onValidate: (formData: Fields, fieldName: ReportField) => void;
};

/** Where the user describes a problem to the support. */
export const SendUsAReport = connect(
  (state: RootState) => ({
    formData: form.formValues(state),
    descriptionFieldValue: form.descriptionFieldValue(state),
    emailFieldValue: form.emailFieldValue(state),
    descriptionFieldErrors: form.descriptionFieldErrors(state),
    emailFieldErrors: form.emailFieldErrors(state),
    readyToSend: form.readyToSend(state),
  }),
  (dispatch) => ({
    // Resets to the preferences instead of popping one page, so the way back does not depend on
    // which page lies below.
    onBack: () => void dispatch(resetPage({ name: 'PREFERENCES' })),
    onSendClick: (formData: Fields) => void dispatch(send(formData)),
    onDescriptionValueChange: (value: string) => void dispatch(change('description', value)),
    onEmailValueChange: (value: string, isValidDOM: boolean) =>
      void dispatch(change('email', value, isValidDOM)),
    onValidate: (formData: Fields, fieldName: ReportField) => void dispatch(validate(formData, fieldName)),
  }),
)(
  ({
    formData,
    descriptionFieldValue = '',
    emailFieldValue = '',
    descriptionFieldErrors,
    emailFieldErrors,
    readyToSend,
    onBack,
    onSendClick,
    onDescriptionValueChange,
    onEmailValueChange,
    onValidate,
  }: SendUsAReportProps) => (
    <ClassicPageTemplate
      className="send-us-a-report"
      appBar={
        <AppBar
          leftIcons={[{ icon: 'chevron_left', onClick: onBack }]}
          rightIcons={[
            {
              children: translate('shared.send'),
              color: 'white',
              disabled: !readyToSend,
              // Sends the values of the latest render, which are those the user sees in the
              // fields.
              onClick: () => onSendClick(formData),
            },
          ]}
          data-hook="report-appbar"
        >
          {translate('send_us_a_report.title')}
        </AppBar>
      }
      data-hook="send-us-a-report-page"
    >
      <Description
        aria-label={translate('send_us_a_report.textarea_placeholder')}
        aria-invalid={Boolean(descriptionFieldErrors)}
        className={`text-input--material ${descriptionFieldErrors ? 'input--error' : ''}`}
        placeholder={translate('send_us_a_report.textarea_placeholder')}
        value={descriptionFieldValue}
        onChange={({ target }) => onDescriptionValueChange(target.value)}
        onBlur={() => onValidate(formData, 'description')}
        data-hook="report-text"
      />
      {descriptionFieldErrors && (
        <FieldError role="alert" color="danger" className="field-errors__text">
          {textOf(descriptionFieldErrors)}
        </FieldError>
      )}
      <Hint>{translate('send_us_a_report.textarea_description')}</Hint>
      <TextField
        type="email"
        label={translate('send_us_a_report.email_input_placeholder')}
        value={emailFieldValue}
        error={textOf(emailFieldErrors)}
        onChange={({ target }) => onEmailValueChange(target.value, target.validity.valid)}
        onBlur={() => onValidate(formData, 'email')}
        data-hook="email-input"
      />
      <Hint>{translate('send_us_a_report.email_input_description')}</Hint>
      <PrivacyPolicy {...pressable(goToPrivacyPolicy)} onMouseDown={keepFieldFocused} role="link">
        <TranslatedMarkup text="send_us_a_report.privacy_policy_accept" />
      </PrivacyPolicy>
    </ClassicPageTemplate>
  ),
);

/**
 * Defined below the component, which is fine because it is read only when the page renders, after
 * the module has loaded.
 */
const goToPrivacyPolicy = (): void => open(environment.privacyPolicyUrl);

/**
 * Only the first message is shown: of two errors, the second waits until the first is gone. Both
 * undefined and an empty list fall back to an empty text, so the e-mail field can pass its errors
 * without a test.
 */
const textOf = ([message = '']: readonly string[] = []): string => translateText(message);
