import { createRoot } from 'react-dom/client';
import { crashReportConfig, crashReportInstall } from './api/crashReports';
import { register } from './api/push';
import { mode, version } from './environment';
import { phone, phoneReady } from './native/bridge';
import { getPreferredLanguage } from './native/globalization';
import { enable as allowScreenshots } from './native/screenshots';
import { Root } from './pages/shell/Root';
import { configureStore } from './store/configure';
import { report } from './store/shared/supervisor';
import { setLanguage } from './translations';

if (mode === 'production') {
  crashReportConfig({ release: version, environment: 'production' });
  crashReportInstall();
}
// A web page that we show in a frame may lead to the application itself, which must not run twice.
if (!window.frameElement) (phone() ? phoneReady() : pageReady()).then(start);

function start(): void {
  window.onerror = (message) => report(message);
  register();
  allowScreenshots().catch(report);
  setLanguage(getPreferredLanguage().value);
  createRoot(document.getElementById('root')!).render(<Root store={configureStore()} />);
}

/** A script may run before the page is complete or long after. */
function pageReady(): Promise<void> {
  if (document.readyState !== 'loading') return Promise.resolve();
  return new Promise((resolve) => {
    document.addEventListener('DOMContentLoaded', () => resolve(), { once: true });
  });
}
