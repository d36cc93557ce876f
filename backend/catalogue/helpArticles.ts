// The help centre's articles. The support chat answers from them too.
const articles = [
  {
    question: "How do I redesign a room?",
    answer:
      "Press the plus, choose a photo, then pick a style in the Library or describe what should change.",
  },
  {
    question: "Which photos work best?",
    answer: "Bright, straight ones that show the floor, two walls and the ceiling, without people in them.",
  },
  {
    question: "Can I change only one area?",
    answer: "Yes. Circle the area on the picture, describe the change, and everything else stays as it is.",
  },
  {
    question: "How do I save or share a result?",
    answer:
      "Open the menu above the picture. From there it goes to your gallery, to a board or to another app.",
  },
  {
    question: "How exact is a cost estimate?",
    answer: "It uses typical prices for your region. Edit its lines to match the quotes that you get.",
  },
  {
    question: "How do I keep my projects on a new phone?",
    answer: "Sign in from the settings. Your projects come back wherever you sign in with the same account.",
  },
  {
    question: "How do I delete my account?",
    answer: "Open the settings, press your name, then Delete Account.",
  },
];

/** The best match first. Short words do not count. */
export function searchHelp(query: string) {
  const words = query.toLowerCase().match(/\p{L}{4,}/gu) ?? [];
  // With nothing to search for, the whole list comes back in its written order and without
  // `points`.
  if (words.length === 0) return articles;
  // Looks for substrings, so "room" also hits "rooms".
  const hits = (text: string) => words.filter((word) => text.toLowerCase().includes(word)).length;
  // A hit in the question weighs double. "delete account" gives the deletion article 2 * 2 + 2 = 6
  // points and the one on a new phone 1, for "account" in its answer. Articles without a hit are
  // left out, so the result can be empty.
  return articles
    .map((article) => ({ ...article, points: 2 * hits(article.question) + hits(article.answer) }))
    .filter(({ points }) => points > 0)
    .sort((one, other) => other.points - one.points);
}
