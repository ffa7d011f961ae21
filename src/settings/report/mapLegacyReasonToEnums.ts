/*
 * Turns the numbers of a reason and its sub-reason into the variables of the report mutation. Both
 * numbers form one key into a single table, and what is not listed becomes "another reason". The
 * urn is left out of the type because the caller adds it.
 */
import {
  IllegalSubReasonEnum as Illegal,
  NsfwSubReasonEnum as Nsfw,
  ReportReasonEnum as Reason,
  SecuritySubReasonEnum as Security,
} from '@/network/graphql/enumerations';
import type { CreateNewReportMutationVariables } from '@/network/graphql/generated';

type ReasonVariables = Omit<CreateNewReportMutationVariables, 'entityUrn'>;

/**
 * These two tie each sub-reason to the field and the reason it belongs to.
 */
const illegal = (illegalSubReason: Illegal) => ({ reason: Reason.Illegal, illegalSubReason });
const nsfw = (nsfwSubReason: Nsfw) => ({ reason: Reason.Nsfw, nsfwSubReason });

/** By the number of the reason, or of the reason and the one below it. */
const REASONS: Partial<Record<string, ReasonVariables>> = {
  '1': { reason: Reason.Illegal },
  '1.1': illegal(Illegal.Terrorism),
  '1.2': illegal(Illegal.MinorsSexualization),
  '1.3': illegal(Illegal.Extortion),
  '1.4': illegal(Illegal.Fraud),
  '1.5': illegal(Illegal.RevengePorn),
  '1.6': illegal(Illegal.Trafficking),
  '1.7': illegal(Illegal.AnimalAbuse),
  '2': { reason: Reason.Nsfw },
  '2.1': nsfw(Nsfw.Nudity),
  '2.2': nsfw(Nsfw.Pornography),
  '2.3': nsfw(Nsfw.Profanity),
  '2.4': nsfw(Nsfw.ViolenceGore),
  '2.5': nsfw(Nsfw.RaceReligionGender),
  '3': { reason: Reason.IncitementToViolence },
  '4': { reason: Reason.Harassment },
  '5': { reason: Reason.PersonalConfidentialInformation },
  '7': { reason: Reason.Impersonation },
  '8': { reason: Reason.Spam },
  '10': { reason: Reason.IntellectualPropertyViolation },
  '13': { reason: Reason.Malware },
  '16': { reason: Reason.InauthenticEngagement },
  '17': { reason: Reason.Security },
  '17.1': { reason: Reason.Security, securitySubReason: Security.HackedAccount },
  '18': { reason: Reason.ViolatesPremiumContentPolicy },
};

/** How networks of their own call the reasons that ours has numbers for. */
export function mapLegacyReasonToEnums(
  reason: number,
  subreason: number | null = null,
): ReasonVariables {
  // Null, undefined and 0 all mean that there is no sub-reason: 1 with 0 gives '1', while 2 with 4
  // gives '2.4'.
  const key = subreason ? `${reason}.${subreason}` : String(reason);
  // A pair does not fall back to its reason: '1.8' is not listed and ends as another reason, not
  // as illegal. A new sub-reason therefore needs a line of its own.
  return REASONS[key] ?? { reason: Reason.AnotherReason };
}
