/*
 * Draws the offline notice as a strip with square corners that neither grows nor shrinks in a flex
 * box; passed props override the variant.
 */
import type { ComponentProps } from 'react';
import { Alert } from '~/components/molecules/Alert';
import { styled } from '~/components/styled';
import { translate } from '~/translations';

const Notice = styled(Alert)`
  flex: none;
  border-radius: 0;
  text-align: center;
`;

export const OfflineAlert = (props: ComponentProps<typeof Notice>) => (
  <Notice variant="dangerAlternative" {...props}>
    {translate('banners.app_offline')}
  </Notice>
);
