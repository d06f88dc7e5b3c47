/*
 * Draws a full-screen dialog: a close button, a picture or icon with texts, and up to three
 * buttons. A tap on one of these runs the function that `makeButtonAction` built from the button's
 * descriptor: it calls the action or hands it to `dispatchAction`, and then calls `onClose` if
 * there is one. The dialog does not hide itself; it goes when its owner stops rendering it.
 */
import { type ComponentProps, useId } from 'react';
import type { ButtonVariant } from '~/lib/buttonVariants';
import { lookUp } from '~/lib/ownKey';
import type { DialogButton, Dialog as DialogDescriptor } from '~/store/notifications/actions';
import { type Action, isValidAction } from '~/store/shared/actions';
import { Body } from '../../atoms/Body';
import { Button } from '../../atoms/Button';
import { Flex } from '../../atoms/Flex';
import { Heading } from '../../atoms/Heading';
import { asIcon, Icon } from '../../atoms/Icon/Icon';
import { Picture } from '../../atoms/Picture';
import { ON_SECONDARY, WithFadingTop } from '../../atoms/WithFadingTop';
import { withColumn } from '../../column';
import { useLayer } from '../../hooks/useLayer';
import { clearOfSafeArea } from '../../mixins';
import { styled } from '../../styled';
import { colors } from '../../theme/colors';
import { elevationOffset210 } from '../../theme/elevationOffsets';
import { BareIconButton, IconButton } from '../IconButton';

/**
 * The `button` look is for the primary button alone, and gives way to a variant that this button
 * brings along.
 */
const variants = {
  info: { icon: 'info', iconColor: 'white', button: 'primary' },
  success: { icon: 'check_circle', iconColor: 'primary400', button: 'primary' },
  danger: { icon: 'warning', iconColor: 'danger', button: 'danger' },
} as const;

const Screen = styled(Flex)`
  position: fixed;
  z-index: ${elevationOffset210};
  inset: 0;
  overflow-y: auto;
  background-color: ${colors.secondary};
  text-align: center;
`;

const CloseRow = styled(Flex)`
  height: 56px;
  padding-top: 8px;
  ${withColumn('8px')}
`;

const Content = styled(Flex)`
  ${withColumn('16px')}
  /* On a lower screen the buttons would leave no room for the texts: there the dialog scrolls as a whole. */
  @media (min-height: 420px) {
    min-height: 0;
  }
`;

/** Its end can be scrolled clear of the buttons' fading top. */
const Texts = styled.div`
  width: 100%;
  min-height: 0;
  padding-bottom: 64px;
  overflow-y: auto;
  overflow-wrap: anywhere;
`;

const Buttons = styled(WithFadingTop)`
  position: relative;
  ${withColumn('16px')}
  ${clearOfSafeArea('16px')}
`;

type DialogProps = Omit<DialogDescriptor, 'closeable'> &
  Omit<ComponentProps<typeof Screen>, 'title' | 'children'> & {
    /** Draws a close button, and lets every button close the dialog after its action. */
    readonly onClose?: (() => void) | null | false;
    /** Takes the store actions of the buttons. */
    readonly dispatchAction?: (action: Action) => void;
  };

/** A question or a message that covers the whole screen. */
export function Dialog({
  variant = 'info',
  icon,
  iconProps = {},
  image,
  title = '',
  text = '',
  primaryButton,
  secondaryButton,
  safeButton,
  onClose,
  dispatchAction = ignore,
  ...others
}: DialogProps) {
  // One may follow upon the other.
  const screen = useLayer('dialog', `${title}\n${text}`);
  const textId = useId();
  // A variant that is not in the table is drawn as `info` instead of failing on a missing look.
  const look = lookUp(variants, variant) ?? variants.info;
  // Builds one of the three buttons, or nothing where the descriptor has none. `place` only goes
  // into the `data-hook`, so `primary` becomes `dialog-primary-button`.
  const toButton = (place: string, buttonVariant: ButtonVariant, button: DialogButton | undefined) => {
    if (!button) return null;
    const { text: label, icon: buttonIcon, disabled, action } = button;
    const props = {
      block: true,
      variant: buttonVariant,
      disabled,
      onClick: makeButtonAction(dispatchAction, onClose, action),
      'data-hook': `dialog-${place}-button`,
    };
    return buttonIcon ? (
      <IconButton icon={asIcon(buttonIcon)} {...props}>
        {label}
      </IconButton>
    ) : (
      <Button {...props}>{label}</Button>
    );
  };

  // The negative `tabIndex` lets a script focus the screen without making it a stop for the Tab
  // key. The caller's props come last and can replace any attribute set before them, the `ref`
  // included.
  return (
    <Screen
      justifyContent="space-between"
      role="dialog"
      aria-modal
      aria-label={title}
      aria-describedby={textId}
      ref={screen}
      tabIndex={-1}
      {...others}
    >
      <CloseRow direction="row" flex="none" justifyContent="flex-end">
        {onClose && <BareIconButton icon="close" noPadding centered onClick={() => onClose()} />}
      </CloseRow>
      <Content alignItems="center">
        {image ? (
          <Picture src={image} width={48} height={48} />
        ) : (
          <Icon
            icon={icon ? asIcon(icon) : look.icon}
            color={look.iconColor}
            fontSize="sizeUltraLarge"
            {...iconPropsOf(iconProps)}
          />
        )}
        <Texts>
          <Heading level={5} color="white">
            {title}
          </Heading>
          <Body id={textId} color="ink300">
            {text}
          </Body>
        </Texts>
      </Content>
      <Buttons variant={ON_SECONDARY}>
        {toButton('primary', primaryButton?.variant ?? look.button, primaryButton)}
        {toButton('secondary', 'outlineWhite', secondaryButton)}
        {toButton('safe', 'transparent', safeButton)}
      </Buttons>
    </Screen>
  );
}

/** What a dialog's button does: its action, then the dialog closes. A function that returns false keeps it open. */
export const makeButtonAction =
  (
    dispatchAction: (action: Action) => void,
    onClose: DialogProps['onClose'],
    action: DialogButton['action'],
  ) =>
  (): void => {
    // Starts as true so that a button without a valid action still closes the dialog. What
    // `dispatchAction` returns is not looked at either.
    let result: unknown = true;
    if (typeof action === 'function') result = action();
    else if (isValidAction(action)) dispatchAction(action);
    // Only a strict `false` keeps the dialog open: a function that returns nothing closes it, and
    // so does one that returns a promise, at once and whatever it resolves to.
    if (result !== false && onClose) onClose();
  };

/**
 * Dialogs are also written by others, who may change how the icon looks and nothing else of the page. Margins are not
 * among these: their texts go into the styles as they are.
 */
const ICON_PROPS = /^(icon|color|backgroundColor|fontSize|rotating|isGreyScale|autoWidth|autoHeight)$/;

/**
 * Undefined values are dropped because the result is spread over the icon's defaults and would
 * erase them. From `{ color: undefined, rotating: true, mr: 8 }` only `rotating` is left, and the
 * colour of the variant stays.
 */
const iconPropsOf = (props: object): Partial<ComponentProps<typeof Icon>> =>
  Object.fromEntries(
    Object.entries(props).filter(([name, value]) => value !== undefined && ICON_PROPS.test(name)),
  );

/**
 * Without a dispatcher, store actions are dropped, yet the buttons still close the dialog.
 */
const ignore = (): void => {};
