/*
 * Builds the records of a sample network in the shared state, resolving usernames, keys and group
 * names to guids on the way. A post first gets its uploads and votes, then its key is noted, and
 * last its comments are added. Members, groups and tiers must be in the state before the samples
 * that mention them, and a quoted post must be added before the one that quotes it.
 */
import type { SandboxState } from '../state';
import { blankPost } from '../state/Posts';
import catalogue from '../media/catalogue.json';
import { Random } from './random';
import type { Activity, Guid, Media, Votes } from './records';
import { secondsAgo, type MediaName, type SampleComment, type SamplePost } from './samples';

interface CatalogueEntry {
  file: string;
  mime: string;
  width: number;
  height: number;
  blurhash: string;
  seconds?: number;
  poster?: string;
  veil?: string;
}

/** Comments of this member are held back until somebody asks for them. */
const SPAMMER = 'cheapshoes';

/** Turns samples, which name each other, into records, which go by guid. */
export class SampleNetwork {
  readonly random = new Random(7);
  private readonly keys = new Map<string, Guid>();

  constructor(readonly state: SandboxState) {}

  member(username: string): Guid {
    const member = this.state.members.lookUp(username);
    if (!member) throw new Error(`No sample member is called ${username}`);
    return member.guid;
  }

  /** Lets other samples refer to something by a key. */
  name(key: string, guid: Guid): void {
    this.keys.set(key, guid);
  }

  /** By the key of a sample, or by the name of a channel or group. */
  entity(name: string): Guid {
    const group = this.state.groups.all().find((each) => each.name === name);
    // A key wins over a group name, and a group name over a username. What matches none of them
    // ends in the error that member throws.
    return this.keys.get(name) ?? group?.guid ?? this.member(name);
  }

  /** Every use of a picture, clip or sound is an upload of its own. */
  media(owner: Guid, name: MediaName): Guid {
    const { file, poster, veil, seconds, ...rest } = (
      catalogue as Record<MediaName, CatalogueEntry>
    )[name];
    // The kind is the first half of the MIME type, so "image/png" gives "image".
    return this.state.media.add({
      ...rest,
      guid: this.state.newGuid(),
      owner_guid: owner,
      kind: rest.mime.split('/')[0] as Media['kind'],
      content: file,
      poster: poster ?? null,
      veil: veil ?? '',
      seconds: seconds ?? 0,
      time_created: this.state.now(),
    }).guid;
  }

  post(sample: SamplePost): Activity {
    const { message = '', title = '', link, likes = 0, tier } = sample;
    const owner = this.member(sample.by);
    const time = this.state.now() - Math.round(secondsAgo(sample.ago));
    // A tier name that the owner does not have finds nothing, and the post then has no threshold,
    // without an error.
    const support_tier = this.state.tiers.of(owner).find(({ name }) => name === tier);
    // Later spreads win: blankPost supplies the defaults and sample.more overrides everything,
    // including tags found in the message. With 418 likes the crowd counts are 22 revelms and 6
    // quotes.
    const post = this.state.posts.add({
      ...blankPost(this.state.newGuid(), owner, time),
      message,
      title,
      tags: tagsIn(message),
      attachment_guids: (sample.media ?? []).map((name) => this.media(owner, name)),
      link: link
        ? {
            perma_url: link.url,
            title: link.title,
            description: link.description,
            thumbnail_src: link.picture ? catalogue[link.picture].file : '',
          }
        : null,
      container_guid: sample.group ? this.entity(sample.group) : null,
      revelm_guid: sample.quotes ? this.entity(sample.quotes) : null,
      wire_threshold: support_tier ? { support_tier } : null,
      impressions: sample.views ?? 0,
      votes: this.votes(owner, likes),
      crowd: { revelms: Math.round(likes / 19), quotes: Math.round(likes / 70) },
      ...sample.more,
    });
    // Clears these uploads only; other uses of the same picture have records of their own.
    if (sample.isUploading) {
      for (const guid of post.attachment_guids) this.state.media.get(guid).content = '';
    }
    if (sample.key) this.keys.set(sample.key, post.guid);
    this.thread(post, sample.thread ?? []);
    return post;
  }

  /** Comments come one after the other between the post and now. */
  thread(post: Activity, samples: SampleComment[]): void {
    const age = this.state.now() - post.time_created;
    // Dividing by one more than the number of comments keeps the last one before now: an age of
    // 3600 and three comments give a pause of 900, so at most 2700 in total if draws stay below 1.
    // The cap keeps comments on old posts close to the post.
    const pause = Math.min(age / (countAll(samples) + 1), 2000);
    let time = post.time_created;
    const add = ([by, text, replies = []]: SampleComment, l1: Guid, l2: Guid) => {
      time += pause * (0.5 + this.random.next() / 2);
      const owner_guid = this.member(by);
      // A leading "[books] " names a picture and the rest is the text. The s flag lets the text
      // span lines.
      const [, picture, description = ''] = /^(?:\[(\S+)\] ?)?(.*)$/s.exec(text) ?? [];
      const { _guid } = this.state.comments.add({
        guid: this.state.newGuid(),
        _guid: this.state.newGuid(),
        entity_guid: post.guid,
        owner_guid,
        parent_guid_l1: l1,
        parent_guid_l2: l2,
        description,
        attachment_guid: picture ? this.media(owner_guid, picture as MediaName) : null,
        link: null,
        mature: false,
        spam: by === SPAMMER,
        pinned: false,
        edited: false,
        time_created: Math.round(time),
        votes: this.votes(owner_guid, this.random.below(post.votes.up.length + 3)),
      });
      // Replies to a top comment carry its _guid as l1 and "0" as l2. Anything deeper keeps that
      // l1 and takes its direct parent as l2.
      for (const reply of replies) add(reply, l1 === '0' ? _guid : l1, l1 === '0' ? '0' : _guid);
    };
    for (const sample of samples) add(sample, '0', '0');
  }

  private votes(owner: Guid, count: number): Votes {
    const others = this.state.members.all().filter(({ guid }) => guid !== owner);
    const up = this.random
      .some(others, Math.min(count, this.random.below(9)))
      .map(({ guid }) => guid);
    // The crowd takes whatever the named voters leave, so both add up to count: 418 with 6 named
    // leaves 412.
    return { up, down: [], crowd: { up: count - up.length, down: Math.round(count / 90) } };
  }
}

function countAll(samples: SampleComment[]): number {
  return samples.reduce((sum, [, , replies = []]) => sum + 1 + countAll(replies), 0);
}

/** The hashtags of a text, without the "#". */
function tagsIn(text: string): string[] {
  // The "#" must open the text or follow white space, so "C#" gives nothing. Repeated tags are
  // kept.
  return [...text.matchAll(/(?<=^|\s)#([a-z0-9]+)/gi)].map(([, tag = '']) => tag.toLowerCase());
}
