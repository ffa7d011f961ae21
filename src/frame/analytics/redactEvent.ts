import type { AnalyticsEvent } from '@/platform/productAnalytics';

const SECRET = 'code|password|token';
const SECRET_NAME = new RegExp(SECRET, 'i');
/** A link that resets a password carries its code among the parameters. */
const SECRET_IN_LINK = new RegExp(`((?:${SECRET})=)[^;&#?]*`, 'gi');

/** Screens and links can hold what signs a member in, and that never leaves for the analytics. */
export function redactEvent(event: AnalyticsEvent): AnalyticsEvent {
  // The client adds the link that has started the app. What may be known of that is an event of its own.
  const properties = { ...event.properties, url: undefined };
  const json = JSON.stringify(properties, (name, value: unknown) => {
    if (typeof value !== 'string') return value;
    return SECRET_NAME.test(name) ? undefined : value.replace(SECRET_IN_LINK, '$1');
  });
  return { ...event, properties: JSON.parse(json) as AnalyticsEvent['properties'] };
}
