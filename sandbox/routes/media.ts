/*
 * Takes in pictures and clips, serves stored files and answers for a few fixed live streams. A
 * picture arrives in one multipart request, while a clip gets an empty record first and its bytes
 * later, through a one-time key. Until those bytes arrive the record's content is an empty string,
 * and isComplete reads the state of the clip from that alone. File routes look up a MediaFile and
 * leave the sending, including byte ranges, to sendFile.
 */
import { randomUUID } from 'node:crypto';
import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { Readable } from 'node:stream';

import multipart from '@fastify/multipart';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { imageSizeFromFile } from 'image-size/fromFile';
import { z } from 'zod';

import type { Media } from '../data/records';
import type { SandboxState } from '../state';
import { type MediaFile, type MediaLibrary, mimeOf } from '../state/MediaLibrary';
import { Refusal } from '../state/Refusal';
import type { ByGuid } from './byGuid';

/**
 * 33,554,432 bytes. The multipart plugin cuts a longer file off at this size, and readPicture then
 * refuses it.
 */
const MAX_PICTURE_BYTES = 32 * 1024 * 1024;
/**
 * 1,073,741,824 bytes. Clips bypass the multipart plugin, so the storage route applies this limit
 * itself.
 */
const MAX_VIDEO_BYTES = 1024 * 1024 * 1024;

/** Stands in for whoever has no picture of their own. */
const blankFace = Buffer.from(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="#9fb4c7"/><circle cx="50" cy="38" r="18" fill="#eef3f7"/><path d="M14 100a36 36 0 0 1 72 0z" fill="#eef3f7"/></svg>',
);

export function addMediaRoutes(app: FastifyInstance, state: SandboxState): void {
  const { media } = state;
  void app.register(multipart, { limits: { fileSize: MAX_PICTURE_BYTES, files: 1 } });

  addFileRoutes(app, state);

  app.post('/api/v1/media', async (request) => {
    // The picture is read and measured before upload is called, so a refused file leaves no media
    // record behind.
    const { guid } = media.upload(request.viewer.guid, await readPicture(request, media));
    return { guid };
  });

  app.delete<ByGuid>('/api/v1/media/:guid', ({ viewer, params }) => {
    media.delete(viewer.guid, params.guid);
    return {};
  });

  addVideoUpload(app, state);
  addStreamRoutes(app);

  app.get<ByGuid>('/api/v1/media/transcoding/:guid', ({ params }) => ({
    transcoding: !isComplete(media.get(params.guid)),
  }));

  /** By the guid of the clip or of the post that shows it. */
  app.get<ByGuid>('/api/v2/media/video/:guid', ({ params, protocol, host }) => {
    // A post's guid is swapped for its first attachment. If no post matches, or the post has no
    // attachment, the guid is looked up as media directly.
    const video = media.get(state.posts.find(params.guid)?.attachment_guids[0] ?? params.guid);
    const { guid, mime, owner_guid } = video;
    const transcoding_status = isComplete(video) ? 'completed' : 'transcoding';
    return {
      entity: { guid, owner_guid, type: 'object', subtype: 'video', transcoding_status },
      sources: isComplete(video)
        ? [{ type: mime, src: `${protocol}://${host}/fs/v1/media/${guid}`, size: 720 }]
        : [],
    };
  });
}

/** Pictures, clips and sounds. They are open to everyone, as on a content-delivery network. */
function addFileRoutes(app: FastifyInstance, { media }: SandboxState): void {
  // Maps each address to the lookup behind it. Faces fall back to the blank picture, while a
  // lookup that yields undefined becomes a 404 in the loop below. The last entry tries the media
  // records first and then treats a name with a dot, such as "flight.mp4", as a file name; the
  // stream sources below depend on that.
  const find: Record<string, (guid: string, unlocked: boolean) => MediaFile | undefined> = {
    '/icon/:guid/*': (guid) => media.face(guid) ?? { content: blankFace, mime: 'image/svg+xml' },
    '/fs/v1/avatars/:guid/*': (guid) =>
      media.face(guid) ?? { content: blankFace, mime: 'image/svg+xml' },
    '/fs/v1/banners/:guid/*': (guid) => media.banner(guid),
    '/fs/v1/thumbnail/:guid': (guid, unlocked) => media.still(guid, unlocked),
    '/fs/v1/thumbnail/:guid/*': (guid, unlocked) => media.still(guid, unlocked),
    '/api/v3/payments/site-memberships/paywalled-entities/thumbnail/:guid': (guid) =>
      media.still(guid),
    '/fs/v1/media/:guid': (name) =>
      media.find(name) ?? (name.includes('.') ? { content: name, mime: mimeOf(name) } : undefined),
  };
  for (const [url, findFile] of Object.entries(find)) {
    app.get<ByGuid>(url, { config: { access: 'none' } }, async (request, reply) => {
      const unlocked = request.url.endsWith('unlock_paywall=1');
      const file = findFile(request.params.guid, unlocked);
      if (!file) throw new Refusal(404, 'Media not found');
      return sendFile(request, reply, media, file);
    });
  }

  /** Outside pictures are out of reach; only those that lie here are passed on. */
  app.get('/api/v3/media/proxy', { config: { access: 'none' } }, (request, reply) => {
    const { src } = z.object({ src: z.url() }).parse(request.query);
    // URL resolves dot segments while parsing, so the prefix is tested on the final path:
    // "/fs/../icon/1" has become "/icon/1" and is refused.
    const { host, pathname, search } = new URL(src);
    if (host !== request.host || !pathname.startsWith('/fs/')) {
      throw new Refusal(404, 'Media not found');
    }
    // Only path and query are sent back, so the redirect stays on the host that was asked.
    return reply.redirect(pathname + search);
  });
}

/** A client first asks where to put a clip, puts it there, and then says that it is complete. */
function addVideoUpload(app: FastifyInstance, { media }: SandboxState): void {
  // Upload keys and the records they fill. The map holds the record itself, so the storage route
  // can complete it without another lookup.
  const leases = new Map<string, Media>();

  app.put(
    '/api/v2/media/upload/prepare/video',
    { config: { permission: 'CAN_UPLOAD_VIDEO' } },
    ({ viewer, protocol, host }) => {
      // The record has to exist before the bytes do, because the client needs its guid now. The
      // size is a fixed 1280 by 720, as clips are not measured here.
      const video = media.upload(viewer.guid, {
        content: '',
        mime: 'video/mp4',
        width: 1280,
        height: 720,
      });
      const key = randomUUID();
      leases.set(key, video);
      return {
        lease: {
          presigned_url: `${protocol}://${host}/storage/${key}`,
          media_type: 'video',
          guid: video.guid,
        },
      };
    },
  );

  // The parsers are removed inside a plugin of its own because Fastify scopes them to it; done on
  // app, the other routes would lose their JSON bodies. The catch-all parser passes the raw stream
  // on as the body, so a clip is not gathered in memory first.
  void app.register(async (storage) => {
    storage.removeAllContentTypeParsers();
    storage.addContentTypeParser('*', (_request, content, done) => done(null, content));
    storage.put<{ Params: { key: string }; Body: Readable }>(
      '/storage/:key',
      { config: { access: 'none' } },
      async ({ params, body, headers }, reply) => {
        const video = leases.get(params.key);
        if (!video) throw new Refusal(403, 'This address is no longer valid');
        // Removed before the first await, so that a second request with the same key is refused
        // even while the first is still running. A failed upload uses up its key too, and the
        // client has to prepare a new one.
        leases.delete(params.key);
        // Judged by the announced length, before media.receive starts reading.
        if (Number(headers['content-length']) > MAX_VIDEO_BYTES) {
          throw new Refusal(413, 'The file is too large');
        }
        const content = await media.receive(body);
        // Its owner may have changed their mind in the meantime.
        if (!media.find(video.guid)) await media.discard(content);
        // From here on isComplete holds, and the complete, transcoding and video routes change
        // their answers.
        video.content = content;
        video.mime = headers['content-type'] ?? video.mime;
        return reply.code(200).send();
      },
    );
  });

  app.put<ByGuid>('/api/v2/media/upload/complete/video/:guid', ({ viewer, params }) => {
    const video = media.getOwn(viewer.guid, params.guid);
    if (!isComplete(video)) throw new Refusal(400, 'The file has not arrived');
    return {};
  });
}

/** The service that carries the live streams, and the player that knows what was recorded of them. */
function addStreamRoutes(app: FastifyInstance): void {
  // Keyed by playback id. An empty file means that there is nothing to play, and a recording is
  // listed under the id of its stream plus "-recording".
  const streams: Record<string, { file: string; type: 'live' | 'vod'; live: 0 | 1 }> = {
    pass: { file: 'flight.mp4', type: 'live', live: 1 },
    harbour: { file: '', type: 'live', live: 0 },
    'harbour-recording': { file: 'waves.mp4', type: 'vod', live: 0 },
  };
  const config = { access: 'none' } as const;

  app.get<{ Params: { id: string } }>(
    '/api/playback/:id',
    { config },
    ({ params, protocol, host }) => {
      const stream = streams[params.id];
      if (!stream) throw new Refusal(404, 'Stream not found');
      const { file, type, live } = stream;
      const source = file ? [{ url: `${protocol}://${host}/fs/v1/media/${file}` }] : [];
      return { type, meta: { live, source } };
    },
  );

  app.get('/api/stream', { config }, ({ query }) => {
    const { playbackId } = z.object({ playbackId: z.string() }).parse(query);
    // "harbour" finds "harbour-recording" and is ready; "pass" has no such entry and keeps
    // waiting.
    const recording = `${playbackId}-recording`;
    return recording in streams
      ? { status: 'ready', playbackId: recording }
      : { status: 'waiting', playbackId: '' };
  });
}

/**
 * Content is a stored file's name or the bytes themselves, and length works for both.
 */
function isComplete({ content }: Media): boolean {
  return content.length > 0;
}

/** The picture of a multipart request, measured. */
export async function readPicture(request: FastifyRequest, media: MediaLibrary) {
  const file = await request.file();
  if (file?.fieldname !== 'file') throw new Refusal(400, 'The file is missing');
  // The stream must be read to its end first, because truncated is not settled until then.
  const content = await media.receive(file.file);
  try {
    if (file.file.truncated) throw new Refusal(413, 'The file is too large');
    // Whatever goes wrong while measuring is reported as a bad picture, with 400 and not as a
    // server error.
    const { width, height } = await imageSizeFromFile(content).catch(() => {
      throw new Refusal(400, 'The file is not a picture');
    });
    return { content, mime: file.mimetype, width, height };
  } catch (failure) {
    // The file is already stored when a check fails, so it is removed before the error goes on.
    await media.discard(content);
    throw failure;
  }
}

/** Whole, or the part that a player asks for. */
async function sendFile(
  request: FastifyRequest,
  reply: FastifyReply,
  media: MediaLibrary,
  { content, mime }: MediaFile,
) {
  // A string names a file on disk; anything else is the content in memory, like the blank face.
  const path = typeof content === 'string' ? media.pathOf(content) : undefined;
  const size = path ? (await stat(path)).size : content.length;
  // Both bounds are inclusive, as in a Range header and in createReadStream. slice leaves its end
  // out, hence the added one.
  const read = (start: number, end: number) =>
    path ? createReadStream(path, { start, end }) : Readable.from([content.slice(start, end + 1)]);

  reply
    .type(mime)
    .header('accept-ranges', 'bytes')
    .header('cache-control', 'public, max-age=86400');
  // Just a single range is understood. A list such as "bytes=0-1,5-6", or a bare "bytes=-", gets
  // the whole file with status 200.
  const asked = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '');
  if (!asked || (!asked[1] && !asked[2])) {
    return reply.header('content-length', size).send(read(0, size - 1));
  }

  const [, first, last] = asked;
  // The parts are still text, so a first of "0" counts as given. With 2000 bytes, "bytes=-500"
  // gives 1500 to 1999, "bytes=500-" gives 500 to 1999, and "bytes=1500-9999" is cut to 1500 to
  // 1999.
  const start = first ? Number(first) : Math.max(0, size - Number(last));
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1;
  // With 2000 bytes, "bytes=2000-" starts at 2000 but ends at 1999, so the answer is 416 with the
  // real size.
  if (start > end) {
    return reply.code(416).header('content-range', `bytes */${size}`).send();
  }
  return reply
    .code(206)
    .header('content-length', end - start + 1)
    .header('content-range', `bytes ${start}-${end}/${size}`)
    .send(read(start, end));
}
