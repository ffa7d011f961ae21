import { useLayoutEffect, useState } from 'react';

import { perAccount } from '@/network/sessions/accountBoundary';

import { type ComposeProps, type ComposeStore, createComposeStore } from './createComposeStore';
import { getPlace, getWriting } from './postDrafts';

/** A post that is being written, and the screen on which it is, if it is on any. */
interface OpenPost {
  key: string;
  place: string;
  screen: { current: ComposeProps };
  store: ComposeStore;
}

/** The latest first, and with it all that are still on their way. */
const held = perAccount((): { posts: OpenPost[] } => ({ posts: [] }));

/**
 * The post of a compose screen, the same one for as long as the screen is there. It outlasts the screen
 * while it is on its way to the server, and when all screens are built anew, in another language.
 */
export function useComposeStore(props: ComposeProps): ComposeStore {
  const [{ screen, store }] = useState(() => openPost(props));
  useLayoutEffect(() => {
    screen.current = props;
    return () => {
      if (screen.current === props) screen.current = {};
    };
  });
  return store;
}

function openPost(props: ComposeProps): OpenPost {
  const { key = '', params } = props.route ?? {};
  const { posts } = held();
  const place = getPlace(params);
  const known =
    posts.find((post) => post.key === key) ??
    posts.find((post) => post.place === place && getWriting(post.store));
  if (known) {
    known.key = key;
    return known;
  }
  const screen = { current: props };
  const store = createComposeStore({
    get navigation() {
      return screen.current.navigation;
    },
    get route() {
      return screen.current.route;
    },
  });
  const post = { key, place, screen, store };
  held().posts = [post, ...posts.filter((other) => other.store.posting)];
  return post;
}
