/**
 * What counts as a tag, a link or a mention in a member's text. Each match has two groups: what stands
 * before, and the token itself. Use them with `matchAll`, `split` or `replace`; those that find every
 * match remember their place between calls of `exec` and `test`.
 */
export const regex = {
  hash: /([^&]|\B|^)#([\wÀ-ÿ\u0E00-\u0E7F\u2460-\u9FBB]+)/gim,
  cash: /([^&]|\b|^)\$([A-Za-z]+)/gim,
  url: /(^|\b)(\b(?:https?|http|ftp):\/\/[-A-Z0-9à-œ+&@#/%?=~_|!:,.;()]*[-A-Z0-9à-œ+&@#/%=~_|])/im,
  // No name is longer; without that limit, a text made to be slow would keep its readers waiting.
  shortUrl:
    /(^|\b)([-A-Z0-9à-œ+&@#/%?=~_|!:,.;]{1,253}\.(?:com|org|net)\/[-A-Z0-9à-œ+&@#/%=~_|()]*)/im,
  wwwUrl: /(^|\b)(www\.[-A-Z0-9à-œ+&@#/%?=~_|!:,.;]*[-A-Z0-9à-œ+&@#/%=~_|()]*)/im,
  tag: /(^|\W|\s)@([a-z0-9_\-.]+[a-z0-9_](?:@[a-z0-9_-]+\.[a-z]{2,}(?:\.[a-z]{2,})?)?)\b/im,
};
