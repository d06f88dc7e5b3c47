import { decimal, unixTime } from '~/lib/quantityRules';
import { type Checked, oneOf, open, type Rule, required, sifted, text } from '~/lib/schema';
import { languageMap } from '~/translations';

// What the card service and the hosted document say. Nobody signs either, and both are stored.

/** From the lowest to the highest. */
export const CARD_LEVELS = ['basic', 'vip', 'black'] as const;
export type CardLevel = (typeof CARD_LEVELS)[number];

type ByName<Name extends string, Value> = { readonly [Key in Name]: Rule<Value> };
const forEach = <Name extends string, Value>(names: readonly Name[], rule: Rule<Value>) =>
  Object.fromEntries(names.map((name) => [name, rule])) as ByName<Name, Value>;

const section = open({
  /** A translation key. */
  title: text,
  items: required(sifted(open({ icon: text, text: required(text) }))),
});
export type FeatureSection = Checked<typeof section>;

const level = open({
  /** The address of the card's picture. */
  icon: text,
  /** What the card offers, by the language codes of the preferences. */
  ...forEach(Object.keys(languageMap) as (keyof typeof languageMap)[], sifted(section)),
});

/** The hosted description of the card programme. */
export type ProgrammeInfo = Checked<typeof readProgramme>;
export const readProgramme = open({
  ...forEach(CARD_LEVELS, level),
  manageCard: open({ isEnabled: Boolean, icon: text }),
});

export type UpgradeOption = Checked<typeof upgradeOption>;
const upgradeOption = open({
  nextLevel: required(oneOf(CARD_LEVELS)),
  /** In whole QIR, with what is staked and burnt already. */
  requiredStakeAmount: required(decimal),
  requiredBurnAmount: required(decimal),
  /** When the stake is free again. */
  stakingDuration: unixTime,
  /** Without it staking would take the QIR for itself. */
  tx: required(open({ to: required(text), data: required(text) })),
});

/** The user's card as the card service knows it; amounts in whole QIR. */
export type PreOrderCard = Checked<typeof readPreOrderCard>;
export const readPreOrderCard = open({
  currentLevel: oneOf(['none', ...CARD_LEVELS]),
  currentStakedAmount: decimal,
  currentBurnedAmount: decimal,
  upgradeOptions: sifted(upgradeOption),
});
