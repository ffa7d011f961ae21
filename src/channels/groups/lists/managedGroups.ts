/** The list of the member's groups with these parameters is that of those they own or moderate. */
export const MANAGED_GROUPS = { membership_level: 2, membership_level_gte: true };
