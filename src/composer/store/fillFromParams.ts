import type { RouteParams } from '@/frame/navigation/routes';
import { decode } from '@/frame/links/decode';

import { attach } from './attach';
import type { ComposeStore } from './createComposeStore';

/** Begins a post with what its screen was opened with. */
export function fillFromParams(
  store: ComposeStore,
  params: NonNullable<RouteParams['Compose']>,
): void {
  store.noText = isYes(params.noText);
  store.portraitMode = params.portrait ?? false;
  store.isRevelm = params.isRevelm ?? false;
  store.isEdit = params.isEdit ?? false;
  store.allowedMode = params.allowedMode;
  store.entity = params.entity;
  store.supervelmObject = params.supervelmObject;
  store.onSaveCallback = params.onSave;
  if (params.audience) store.setAudience(params.audience);
  if (params.media) void attach(store.attachments, params.media);
  // It comes from a link, which keeps its escapes.
  if (params.text) store.setText(decode(params.text) ?? params.text);
  if (store.isEdit) store.hydrateFromEntity();
  if (params.group) store.setGroup(params.group);
}

/** Links can say only in words that something is so. */
function isYes(value: unknown): boolean {
  return Boolean(value) && value !== 'false' && value !== '0';
}
