import { makeAutoObservable, observableRef } from 'mobx';

import { showNotification } from '@/foundation/toasts/showNotification';

import type { DiscoveryTag } from './DiscoveryV2Store';

const SHORTEST_TAG = 3;

type Tags = readonly DiscoveryTag[];

/** What the member does to their tags before they save them. */
export class TagsManagerStore {
  selected: Tags = [];
  /** Those that can be added. */
  other: Tags = [];
  inputValue = '';
  /** The member has chosen something that is not saved yet. */
  isChanged = false;
  private deselected: Tags = [];

  constructor() {
    makeAutoObservable(this, { selected: observableRef, other: observableRef });
  }

  /** What to tell the server to forget. A tag that was removed may have been typed in again. */
  get removed(): Tags {
    return this.deselected.filter((tag) => !has(this.selected, tag));
  }

  setValue(text: string): void {
    this.inputValue = text;
  }

  /** Begins anew with what the server holds. */
  setTags(selected: Tags, other: Tags): void {
    this.selected = selected;
    this.other = other;
    this.isChanged = false;
  }

  /** Answers whether the input may close. */
  createTag(): boolean {
    const value = this.inputValue;
    if (!value) return true;
    if (value.length < SHORTEST_TAG) {
      showNotification(`A tag should have at least ${SHORTEST_TAG} characters`);
      return false;
    }
    this.selected = add(this.selected, { value });
    this.isChanged = true;
    this.inputValue = '';
    return true;
  }

  selectTag(tag: DiscoveryTag): void {
    this.selected = add(this.selected, tag);
    this.deselected = remove(this.deselected, tag);
    this.other = remove(this.other, tag);
    this.isChanged = true;
  }

  deselectTag(tag: DiscoveryTag): void {
    this.deselected = add(this.deselected, tag);
    this.selected = remove(this.selected, tag);
    this.isChanged = true;
  }

  isSelected(tag: DiscoveryTag): boolean {
    return has(this.selected, tag);
  }

  /** What was removed is gone at the server too. */
  onSaved(): void {
    this.deselected = [];
    this.isChanged = false;
  }
}

const has = (tags: Tags, { value }: DiscoveryTag) => tags.some((tag) => tag.value === value);
const add = (tags: Tags, tag: DiscoveryTag) => (has(tags, tag) ? tags : [...tags, tag]);
const remove = (tags: Tags, { value }: DiscoveryTag) => tags.filter((tag) => tag.value !== value);
