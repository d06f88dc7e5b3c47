import type { ComponentProps } from 'react';
import { Unseen } from '~/components/atoms/Unseen';
import { connect } from '~/components/connect';
import { AppBar } from '~/components/molecules/AppBar';
import { FlexTemplate } from '~/components/templates/FlexTemplate';
import { popPage } from '~/store/navigator/actions';
import { translate } from '~/translations';

type ClosableTemplateProps = Omit<ComponentProps<typeof FlexTemplate>, 'appBar' | 'title'> & {
  readonly title?: string;
  readonly onClose: () => void;
};

/** A page with a title and a close button. Pages that remote content opens bring no `onClose`: they are popped. */
export const ClosableTemplate = connect(
  null,
  (dispatch, { onClose = () => dispatch(popPage()) }: { readonly onClose?: () => void }) => ({ onClose }),
)(({ title, onClose, ...others }: ClosableTemplateProps) => (
  <FlexTemplate
    appBar={
      <AppBar rightIcons={[{ icon: 'close', onClick: () => onClose() }]}>
        {title || <Unseen>{translate('shared.learn_more')}</Unseen>}
      </AppBar>
    }
    {...others}
  />
));
