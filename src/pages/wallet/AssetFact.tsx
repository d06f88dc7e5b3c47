import type { ComponentProps, ReactNode } from 'react';
import { Caption } from '~/components/atoms/Caption';
import { styled } from '~/components/styled';
import { colors } from '~/components/theme/colors';

/** Its text begins where that of a field does. */
export const AssetRow = styled.div.attrs({ className: 'asset-info__row' })`
  padding: 12px;
  border-bottom: 1px solid ${colors.ink200};
  color: ${colors.ink};
  overflow-wrap: anywhere;
`;

type AssetFactProps = Omit<ComponentProps<typeof AssetRow>, 'children'> & {
  readonly label: string;
  readonly kind?: string;
  readonly children: ReactNode;
};

/** One plain fact about an asset, under its name. */
export const AssetFact = ({ label, kind = '', children, ...others }: AssetFactProps) => (
  <AssetRow {...others}>
    <div className={`item ${kind}`}>
      <Caption className="item__label" color="ink500">
        {label}
      </Caption>
      <div className="item__content">{children}</div>
    </div>
  </AssetRow>
);
