import type { FastifyReply } from 'fastify';

/** A page of somebody else's web site, as the app shows it in a web view. */
export function sendPage(reply: FastifyReply, body: string): FastifyReply {
  const style =
    'html{background:#fff}body{font:18px system-ui;margin:32px auto;max-width:320px;padding:0 16px}' +
    'a{display:block;padding:14px;margin:10px 0;border-radius:12px;background:#eef3f8;color:#135;text-decoration:none}';
  return reply
    .type('text/html; charset=utf-8')
    .send(
      `<!doctype html><meta name="viewport" content="width=device-width"><title>Sandbox</title><style>${style}</style>${body}`,
    );
}
