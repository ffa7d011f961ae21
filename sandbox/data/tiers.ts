import type { SampleNetwork } from './SampleNetwork';

const tiers: [owner: string, name: string, usd: string, description: string][] = [
  ['ines', 'Print Club', '8', 'The file of the month, ready to print, and how it was made.'],
  ['ines', 'Studio Friend', '25', 'A signed print in the post, four times a year.'],
  ['kofi', 'Rehearsal Room', '5', 'Sketches, wrong notes and the fridge.'],
  // Without a name a tier is no public offer: it was made up for a single post.
  ['kofi', '', '12', ''],
];

export function addTiers(network: SampleNetwork): void {
  for (const [owner, name, usd, description] of tiers) {
    const fields = {
      name,
      usd,
      description,
      has_usd: true,
      has_tokens: name !== 'Print Club',
      public: !!name,
    };
    network.state.tiers.create(network.member(owner), fields);
  }
}
