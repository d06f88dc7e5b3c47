import { version } from '~/environment';
import type { Environment } from '~/environment/shape';
import type { PushTags } from '~/native/bridge';
import { getUnixTimestamp } from '~/native/clock';
import { getDeviceInfo, OS_TYPES } from '~/native/device';
import { getDateInfo, getPreferredLanguage } from '~/native/globalization';
import { storage } from '~/native/storage';
import { send, TransportError, type TransportRequest } from './transport';

export const STORAGE_KEYS = { DEVICE_ID: 'device-id' } as const;

/** The numbers by which the push service knows the kinds of devices. */
const PUSH_DEVICE_TYPES = { CHROME_WEB_PUSH: 5, MACOS: 9 } as const;

/** Changes run one after another: a request without an end would hold up all that follow. */
const TIMEOUT = 60_000;

/**
 * Keeps the desktop's record at the push service up to date. Phones have a plug-in for it, the desktop shell has none.
 */
export class PushDesktop {
  /** The service's id of this device; empty until it is known. */
  deviceId = '';
  #lastChange: Promise<unknown> = Promise.resolve();

  constructor(
    readonly pushAppId: string,
    readonly pushApiObj: Environment['pushApi'],
  ) {}

  async init(): Promise<void> {
    this.deviceId = (await storage.getItem<string>(STORAGE_KEYS.DEVICE_ID)) || this.deviceId;
    await this.upsertDevice();
  }

  /** Makes the record, or renews it once the device has an id. */
  async upsertDevice(tags: PushTags = {}): Promise<void> {
    this.#requireAppId();
    const answer = await ask({
      method: this.deviceId ? 'put' : 'post',
      url: this.deviceId ? this.#recordUrl() : this.pushApiObj.players,
      data: { ...getPushApiDeviceInfo(), app_id: this.pushAppId, tags },
    });
    if (answer.success !== true) {
      const error = new Error(`Push request failed: ${JSON.stringify(answer)}`);
      console.error(error);
      throw error;
    }
    if (typeof answer.id !== 'string') return;
    this.deviceId = answer.id;
    storage.setItem(STORAGE_KEYS.DEVICE_ID, answer.id).catch(console.error);
  }

  async viewDevice(): Promise<Answer> {
    this.#requireAppId();
    if (!this.deviceId) throw new Error('deviceId not defined');
    const answer = await ask({ url: `${this.#recordUrl()}?app_id=${encodeURIComponent(this.pushAppId)}` });
    if (!answer.id) throw answer;
    return answer;
  }

  async listTags(): Promise<PushTags> {
    return (await this.viewDevice()).tags ?? {};
  }

  /**
   * The service takes the tags as a whole, so each change reads them first and waits for the one before; else two at a
   * time would lose one.
   */
  addTag(name: string, value: string | boolean = true): Promise<PushTags> {
    const change = this.#lastChange.then(async () => {
      const tags = { ...(await this.listTags()), [name]: value };
      await this.upsertDevice(tags);
      return tags;
    });
    this.#lastChange = change.catch(() => {});
    return change;
  }

  /** An empty value takes the tag away. */
  removeTag(name: string): Promise<PushTags> {
    return this.addTag(name, '');
  }

  #requireAppId(): void {
    if (!this.pushAppId) throw new Error('pushAppId not defined');
  }

  #recordUrl(): string {
    return `${this.pushApiObj.players}/${encodeURIComponent(this.deviceId)}`;
  }
}

type Answer = { readonly success?: boolean; readonly id?: string; readonly tags?: PushTags };

/** The service says in the body whether it agreed, whatever the status. */
async function ask(request: TransportRequest): Promise<Answer> {
  try {
    const { data } = await send({
      ...request,
      headers: { 'Content-Type': 'application/json' },
      timeout: TIMEOUT,
    }).catch((error: unknown) => {
      if (error instanceof TransportError && error.response) return error.response;
      throw error;
    });
    if (typeof data !== 'object' || data === null) throw new Error(`Not an answer in JSON: ${data}`);
    return data;
  } catch (error) {
    console.error(error);
    throw error;
  }
}

export function getPushApiDeviceInfo() {
  const info = getDeviceInfo();
  const { type, arch, release } =
    info.platformType === 'desktop' ? info : { type: '', arch: '', release: '' };
  return {
    device_type: type === OS_TYPES.MACOS ? PUSH_DEVICE_TYPES.MACOS : PUSH_DEVICE_TYPES.CHROME_WEB_PUSH,
    game_version: version,
    timezone: getDateInfo().utcOffset,
    language: getLocaleLanguage(getPreferredLanguage().value),
    device_model: `${type},${arch}`,
    device_os: release,
    created_at: getUnixTimestamp(),
  };
}

/** The language as the push service names it: "it" of "it-IT", and Chinese by its script. */
export function getLocaleLanguage(tag: string): string {
  const [language = ''] = tag.split('-');
  if (language.startsWith('zh')) return tag === 'zh-tw' ? 'zh-Hant' : 'zh-Hans';
  return language || 'en';
}
