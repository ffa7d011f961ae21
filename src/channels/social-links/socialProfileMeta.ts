/*
 * Holds the table of networks that both directions of the profile links rely on: `getProfileLinks`
 * puts a handle into the format of a row, and `buildKeyVal` takes the domain out of that format to
 * recognize a link. The rows are built once, when the module loads, and are looked up by key. A
 * key that no row has gets a common fallback entry, so callers need no check for a missing
 * network.
 */
import { APP_URI } from '@/foundation/config/constants';
import type { VectorGlyph } from '@/kit/icons/VectorIcon';

/** A network on which members have other profiles. */
export interface SocialNetwork {
  /**
   * Compared exactly, capitals included, so renaming one cuts the profiles that carry it off from
   * their row.
   */
  key: string;
  label: string;
  /** The address of a profile, with ":value" for the member's handle. */
  linkFormat: string;
  icon: VectorGlyph;
}

/**
 * The type parameter keeps the name as a literal, so a name that the icon set lacks does not
 * compile. As constants, these two helpers must stand above the table, which calls them while the
 * module loads.
 */
const community = <const Name extends VectorGlyph<'material-community'>['name']>(name: Name) =>
  ({ type: 'material-community', name }) as const;
const ion = <const Name extends VectorGlyph<'ionicon'>['name']>(name: Name) =>
  ({ type: 'ionicon', name }) as const;

const LINK = community('link-variant');

export const socialProfileMeta: readonly SocialNetwork[] = [
  row('deviantart', 'Deviantart', 'https://:value.deviantart.com/', community('deviantart')),
  row('discord', 'Discord', 'https://discord.gg/:value', ion('logo-discord')),
  row('facebook', 'Facebook', 'https://www.facebook.com/:value', community('facebook')),
  row('flickr', 'Flickr', 'https://www.flickr.com/photos/:value/', ion('logo-flickr')),
  row('flipboard', 'Flipboard', 'https://flipboard.com/:value', community('alpha-f-box')),
  row('github', 'Github', 'https://github.com/:value', community('github')),
  row('gitlab', 'Gitlab', 'https://gitlab.com/:value', community('gitlab')),
  row('gitter', 'Gitter', 'https://gitter.im/:value', community('chat-outline')),
  row(
    'goodreads',
    'Goodreads',
    'https://www.goodreads.com/user/show/:value',
    community('goodreads'),
  ),
  row('google_zuro', 'Google Zuro', 'https://plus.google.com/:value', community('google-plus')),
  row('instagram', 'Instagram', 'https://www.instagram.com/:value', community('instagram')),
  row('imdb_user', 'IMDb', 'https://www.imdb.com/name/:value', community('filmstrip')),
  row('linkedin', 'LinkedIn', 'https://www.linkedin.com/in/:value', community('linkedin')),
  row('mastodon', 'Mastodon', 'https://mastodon.social/:value', community('mastodon')),
  row('medium', 'Medium', 'https://medium.com/:value', ion('logo-medium')),
  row('velms', 'Velms', `${APP_URI}:value`, community('alpha-v-circle')),
  row('odysee', 'Odysee', 'https://odysee.com/@:value', community('rocket-launch')),
  row('patreon', 'Patreon', 'https://www.patreon.com/:value', community('patreon')),
  row('reddit', 'Reddit', 'https://www.reddit.com/u/:value', community('reddit')),
  row('rumble', 'Rumble', 'https://rumble.com/c/:value', community('play-circle')),
  row('slack', 'Slack', 'https://:value.slack.com', community('slack')),
  row('snapchat', 'Snapchat', 'https://www.snapchat.com/add/:value', community('snapchat')),
  row('soundcloud', 'SoundCloud', 'https://soundcloud.com/:value', community('soundcloud')),
  row('spotify', 'Spotify', 'https://open.spotify.com/user/:value', community('spotify')),
  row('steam', 'Steam', 'https://steamcommunity.com/id/:value/', community('steam')),
  row('threads', 'Threads', 'https://www.threads.net/@:value', ion('logo-threads')),
  row('tiktok', 'TikTok', 'https://www.tiktok.com/@:value', ion('logo-tiktok')),
  row('tumblr', 'Tumblr Site', 'https://:value.tumblr.com', ion('logo-tumblr')),
  row('twitter', 'Twitter', 'https://twitter.com/:value', community('twitter')),
  row('twitch', 'Twitch', 'https://www.twitch.tv/:value', community('twitch')),
  row(
    'wikipedia_user',
    'Wikipedia',
    'https://en.wikipedia.org/wiki/:value',
    community('wikipedia'),
  ),
  row('x', 'X', 'https://x.com/:value', community('twitter')),
  row('youtube_channel', 'YouTube', 'https://www.youtube.com/channel/:value', community('youtube')),
  row('other', 'Other', '', LINK),
];

/**
 * Stays outside the table, so code that goes through the networks does not meet it.
 */
const UNKNOWN = row('', '', '', LINK);

export function getSocialProfileMeta(key: string): SocialNetwork {
  return socialProfileMeta.find((network) => network.key === key) ?? UNKNOWN;
}

function row(key: string, label: string, linkFormat: string, icon: VectorGlyph): SocialNetwork {
  return { key, label, linkFormat, icon };
}
