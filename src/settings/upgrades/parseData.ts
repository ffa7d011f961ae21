import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Enum_Upgradepage_Cardid as CardId, UpgradePageQuery } from '@/network/cms/generated';
import type { PlanPrices } from '@/network/config/NetworkConfig';

type UpgradeRow = NonNullable<
  NonNullable<UpgradePageQuery['upgradePages']>['data'][number]['attributes']
>;

/** An offer of the network, as editors describe it. */
export interface UpgradeCard {
  cardId: CardId;
  title?: string;
  titleIconId: string | null;
  /** What stands before the price, the price, and what follows it if anything does. */
  priceTextArray?: string[];
  bullets: Pick<UpgradeRow, 'displayText' | 'iconId'>[];
  linkText?: string;
}

export type UpgradeOptions = Partial<Record<CardId, UpgradeCard>>;

/** Puts the cards together from their rows, with the prices that the network asks at present. */
export function parseData(rows: UpgradeRow[]): UpgradeOptions {
  const prices = getConfigPrices();
  const options: UpgradeOptions = {};
  for (const { cardId, rowType, displayText, iconId } of rows) {
    if (!cardId) continue;
    const card = (options[cardId] ??= { cardId, titleIconId: null, bullets: [] });
    const text = displayText ?? '';
    switch (rowType) {
      case 'title':
        card.title = text;
        card.titleIconId = iconId || null;
        break;
      case 'price':
        card.priceTextArray = getPriceTextArray(text);
        if (prices[cardId]) card.priceTextArray[1] = String(prices[cardId]);
        break;
      case 'bullet':
        card.bullets.push({ displayText, iconId });
        break;
      case 'linkText':
        card.linkText = text;
        break;
      default:
    }
  }
  return options;
}

/** Editors mark the price: "From {{$5}} a month". */
export function getPriceTextArray(text: string): string[] {
  const [, before, price, after] = /^(.*?)\{\{(.*?)\}\}(.*)$/m.exec(text) ?? [];
  if (before === undefined || price === undefined) return [text];
  return [before, price.replaceAll('$', ''), ...(after ? [after] : [])];
}

/** In dollars a month, for whoever pays by the year; 0 for what has no price. */
export function getConfigPrices(): Record<CardId, number> {
  const { upgrades } = serviceLocator.config.getSettings() ?? {};
  const getMonthly = (plan?: PlanPrices) => (plan?.yearly?.usd ?? 0) / 12;
  const offers = {
    zuro: getMonthly(upgrades?.zuro),
    pro: getMonthly(upgrades?.pro),
    networks: getMonthly(upgrades?.networks_team),
  };
  const known = Object.values(offers).filter(Boolean);
  return { ...offers, hero: known.length > 0 ? Math.min(...known) : 0 };
}
