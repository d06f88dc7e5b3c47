import { environment } from '~/environment';
import { TAG_MANAGER_HOST } from '~/environment/policy';
import { query } from '~/lib/url';

/** What the tag manager reads, as soon as it is there. Without one the list still takes what is said to it. */
const page = globalThis as { dataLayer?: object[] };
page.dataLayer ??= [];
const dataLayer = page.dataLayer;

let isLoading = false;

/**
 * Tells the tag manager of an event, and loads it when the environment names one. It is outside code next to a key
 * store: only for users who have agreed to share how they use the application.
 */
export function signalTagManager(event: string): void {
  dataLayer.push({ event });
  if (environment.tagManagerContainerId && !isLoading) load(environment.tagManagerContainerId);
}

function load(id: string): void {
  isLoading = true;
  const script = document.createElement('script');
  script.src = `${TAG_MANAGER_HOST}/container.js${query({ id })}`;
  // The next event tries again.
  script.onerror = () => {
    isLoading = false;
    script.remove();
  };
  document.head.append(script);
}
