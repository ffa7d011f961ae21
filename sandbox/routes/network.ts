/*
 * Serves the client's configuration and lets members read and change their settings. Values come
 * from two places: most stand on the member's record, while preferences live in a map that lasts
 * as long as the process. The settings function joins the two for reading, and the POST handler
 * splits a change between them again.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid, Member } from '../data/records';
import type { NetworkConfig } from '../networkConfig';
import { Refusal } from '../state/Refusal';
import { passwordRule } from './auth';

/** What only the settings show; the rest stands on the member's record. */
const preferences = z.object({
  language: z.string(),
  opt_out_analytics: z.boolean(),
  boost_autorotate: z.boolean(),
  boost_rating: z.union([z.literal(1), z.literal(2)]),
  boost_partner_suitability: z.union([z.literal(1), z.literal(2), z.literal(3)]),
});

/**
 * liquidity_spot_opt_out travels as 0 or 1 but is kept as a boolean; settings turns it back into a
 * number.
 */
const flags = z.object({
  mature: z.boolean(),
  disabled_boost: z.boolean(),
  disable_autoplay_videos: z.boolean(),
  liquidity_spot_opt_out: z.union([z.literal(0), z.literal(1)]).transform(Boolean),
});

/**
 * Each field is optional, but an unknown one fails the whole request.
 */
const settingsChange = z
  .strictObject({
    ...preferences.shape,
    ...flags.shape,
    email: z.email(),
    password: z.string(),
    new_password: passwordRule,
  })
  .partial();

export function addNetworkRoutes(app: FastifyInstance, network: NetworkConfig): void {
  // Holds full sets of preferences, and just for members who have saved settings; the others get
  // the defaults below.
  const saved = new Map<Guid, z.infer<typeof preferences>>();
  const preferencesOf = ({ guid }: Member) =>
    saved.get(guid) ?? {
      language: 'en',
      opt_out_analytics: false,
      boost_autorotate: true,
      boost_rating: 1,
      boost_partner_suitability: 3,
    };

  app.get('/api/v1/velms/config', { config: { access: 'optional' } }, ({ member }) => {
    // feature_flags is taken out so that it appears under posthog and not at the top level as
    // well.
    const { feature_flags, ...config } = network;
    const opt_out = member ? preferencesOf(member).opt_out_analytics : false;
    return { ...config, posthog: { opt_out, feature_flags }, LoggedIn: member !== null };
  });

  app.get('/api/v1/settings', ({ viewer }) => ({ channel: settings(viewer) }));

  app.get<{ Params: { guid: Guid } }>('/api/v1/settings/:guid', ({ viewer, params }) => {
    if (params.guid !== viewer.guid) throw new Refusal(403, 'These are not your settings');
    return { channel: settings(viewer) };
  });

  app.post('/api/v1/settings', ({ viewer, body }) => {
    // Checks the whole body before anything is written, and a wrong password throws before the
    // email or the flags are touched.
    const { email, password, new_password } = settingsChange.parse(body);
    if (new_password !== undefined) {
      if (password !== viewer.password) throw new Refusal(403, 'Wrong password');
      viewer.password = new_password;
    }
    // Sending the same address again keeps its confirmation.
    if (email !== undefined && email !== viewer.email) {
      Object.assign(viewer, { email, email_confirmed: false });
    }
    // These schemas are not strict, so each parse picks its own fields out of the raw body and
    // drops the rest, such as the password. A first change of { language: "de" } saves "de" along
    // with the four other defaults.
    Object.assign(viewer, flags.partial().parse(body));
    saved.set(viewer.guid, { ...preferencesOf(viewer), ...preferences.partial().parse(body) });
    return {};
  });

  app.put('/api/v1/zuro/boost', ({ viewer }) => {
    if (!viewer.zuro) throw new Refusal(403, 'Only for members of the Zuro plan');
    viewer.disabled_boost = true;
    return {};
  });
  app.delete('/api/v1/zuro/boost', ({ viewer }) => {
    viewer.disabled_boost = false;
    return {};
  });

  function settings(member: Member) {
    return {
      guid: member.guid,
      username: member.username,
      email: member.email,
      mature: member.mature,
      disabled_boost: member.disabled_boost,
      disable_autoplay_videos: member.disable_autoplay_videos,
      liquidity_spot_opt_out: member.liquidity_spot_opt_out ? 1 : 0,
      has2fa: { totp: member.totp !== null, sms: member.sms },
      ...preferencesOf(member),
    };
  }
}
