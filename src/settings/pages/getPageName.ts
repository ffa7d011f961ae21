/** The name of a page at the end of a link, whatever the link has after it. */
export const getPageName = (path: string) => path.replace(/\/*([?#].*)?$/s, '');
