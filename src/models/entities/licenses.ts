/**
 * Pairs the value of each licence with the text to show for it, and looks the text up by the
 * value. The list is fixed, and one lookup serves both the licences that can be chosen and those
 * that cannot: it does not look at the flag, which is left to whoever offers a choice.
 */
interface License {
  /**
   * Compared letter for letter, so a record that carries a former spelling finds no text once this
   * is changed.
   */
  value: string;
  text: string;
  /** The others can no longer be chosen, only shown. */
  selectable: boolean;
}

/** The licences that a post or blog can be under. */
export const LICENSES: readonly License[] = [
  { value: 'all-rights-reserved', text: 'All rights reserved', selectable: true },
  { value: 'attribution-cc', text: 'Creative Commons Attribution', selectable: true },
  { value: 'attribution-sharealike-cc', text: 'Attribution-ShareAlike BY-SA', selectable: true },
  { value: 'attribution-noderivs-cc', text: 'Attribution-NoDerivs CC BY-ND', selectable: true },
  {
    value: 'attribution-noncommercial-cc',
    text: 'Attribution-NonCommerical CC BY-NC',
    selectable: true,
  },
  {
    value: 'attribution-noncommercial-sharealike-cc',
    text: 'Attribution-NonCommerical-ShareAlike',
    selectable: true,
  },
  {
    value: 'attribution-noncommercial-noderivs-cc',
    text: 'Attribution-NonCommerical-NoDerivs',
    selectable: true,
  },
  { value: 'publicdomaincco', text: 'Public Domain CCO "No Rights Reserved', selectable: true },
  { value: 'gnuv3', text: 'GNU v3 General Public License', selectable: false },
  { value: 'gnuv1.3', text: 'GNU v1.3 Free Documentation License', selectable: false },
  { value: 'gnu-lgpl', text: 'GNU Lesser General Public License', selectable: false },
  { value: 'gnu-affero', text: 'GNU Affero General Public License', selectable: false },
  { value: 'apache-v1', text: 'Apache License, Version 1.0', selectable: false },
  { value: 'apache-v1.1', text: 'Apache License, Version 1.1', selectable: false },
  { value: 'apache-v2', text: 'Apache License, Version 2.0', selectable: false },
  { value: 'mozillapublic', text: 'Mozilla Public License', selectable: false },
  { value: 'bsd', text: 'BSD License', selectable: false },
];

/**
 * Goes through all entries, also those no longer selectable: 'gnuv3' gives 'GNU v3 General Public
 * License'. A value that is not in the list gives undefined, so callers need something to show
 * then.
 */
export function getLicenseText(license: string): string | undefined {
  return LICENSES.find(({ value }) => value === license)?.text;
}
