/** A portrait that needs no network. */
export const picture = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80">
      <rect width="80" height="80" fill="#4C92A4"/>
      <circle cx="40" cy="32" r="15" fill="#F2D9C2"/>
      <ellipse cx="40" cy="76" rx="28" ry="24" fill="#ECDA51"/>
    </svg>`,
  )}`,
};
