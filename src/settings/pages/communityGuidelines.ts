/** What a community goes by until its administrators write guidelines of their own. */
export const DEFAULT_COMMUNITY_GUIDELINES_CONTENT = `### Community Guidelines

This community runs on the Velms network software. Its administrators set the content and moderation policies that apply here. They stand above a general content policy, which is based on the First Amendment to the Constitution of the United States and on US law.

#### General content policy

Spam and content that is illegal under US law are prohibited in every community.

##### Spam

Spam is whatever is done again and again, or by deceit, to gain attention. It includes:

- Unwanted actions that are repeated, such as messages, comments, mentions or subscriptions in bulk
- Content that deceives people about what it is, who it is from or where its links lead
- Commercial content that is posted only to draw traffic away to another site
- Engagement that is not authentic, such as votes, views or followers that were bought or traded
- Coordinated activity through several accounts, fake accounts or automation

##### Illegal content

Posting illegal content leads to a ban. Illegal content includes:

- Violations of intellectual property
- Incitement to violence
- Terrorism
- Sexualization of minors
- Extortion
- Fraud
- Revenge porn
- Trafficking
- Animal abuse

#### Moderation

##### Community reports

Every member can report content and accounts that break these guidelines, and names the offence when doing so. Reports go to a moderation queue, where the moderators of this network judge whether they are valid and what follows from them.

##### Moderators

The administrator of this network moderates it, and may make other members moderators. Moderators can delete content, ban accounts and review the moderation queue.

##### Velms

The staff of Velms, who make this software, may review reports of illegal activity and ban the accounts that are behind it.
`;
