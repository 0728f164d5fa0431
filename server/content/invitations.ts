/** What host and guest get when a code is entered; a host is paid for so many guests. */
export const INVITATION = { host: 30_000_000, guest: 15_000_000, most: 50 } as const;

/** Friends who have entered the code, and what they bring beside. */
export const INVITATION_TIERS = [
  { friends: 5, chips: 50_000_000 },
  { friends: 10, chips: 100_000_000 },
  { friends: 20, chips: 200_000_000 },
  { friends: 30, chips: 400_000_000 },
  { friends: 50, chips: 1_000_000_000 },
] as const;

/** The first friends, in the activity center. */
export const INVITATION_STAGES = [
  { friends: 1, reward: { chips: 5_000_000 } },
  { friends: 3, reward: { chips: 20_000_000 } },
  { friends: 5, reward: { chips: 50_000_000 } },
] as const;
