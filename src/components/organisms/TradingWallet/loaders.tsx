import { ContentLoader } from '../../atoms/ContentLoader';
import { Card } from '../../molecules/Card';

/** The place of a balance card that is still loading. */
export const TradingWalletCardLoader = () => (
  <Card depth={2} backgroundColor="white" noRipple style={{ width: '100%', height: 88 }}>
    <ContentLoader width={390} height={88} preserveAspectRatio="xMinYMid slice" style={{ height: 88 }}>
      <circle cx="40" cy="44" r="24" />
      <rect x="80" y="20" rx="4" width="220" height="24" />
      <rect x="80" y="52" rx="4" width="140" height="16" />
    </ContentLoader>
  </Card>
);

/** The place of a sheet's rows. */
export const TradingWalletLoader = () => (
  <ContentLoader width={460} height={64}>
    <circle cx="40" cy="32" r="24" />
    <rect x="80" y="20" rx="4" width="360" height="24" />
  </ContentLoader>
);
