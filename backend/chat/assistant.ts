// The local assistant. It understands no sentence: it looks for rooms, styles and topics among the words.
import { randomUUID } from "node:crypto";
import type { ChatMessage, ChatMessagePayload, ChatSuggestion } from "@/core/api/chatTypes";
import { type StyleEntry, stylesOfSide } from "../catalogue/styles";
import { describeScene } from "../pictures/describe";
import { ideaOf, imagine, sceneNamedIn, styleNamedIn, stylesHintedIn } from "../pictures/imagine";
import { findPicture, type StoredPicture } from "../pictures/pictureStore";
import { recognise } from "../pictures/recognise";
import { renderPicture } from "../pictures/render";
import { adviceOn, adviceOrStart } from "./advice";

/**
 * Taken from the catalogue's own type, so a new side there reaches these functions without a
 * second list to keep.
 */
type Side = StyleEntry["side"];

/** Two styles that really differ, other ones at each turn. */
function suggestionsFor(side: Side, turn: number, shown?: StyleEntry): ChatSuggestion[] {
  // The style on show is left out by object identity, so `shown` has to be the catalogue's own
  // entry and not a copy of it.
  const styles = stylesOfSide(side).filter((style) => style.exact && style !== shown);
  // The places wrap round: with five styles left, turn 4 takes places 4 and 0. The two differ as
  // long as at least two styles remain, and with none left the destructuring below throws.
  return [turn, turn + 1].map((place) => {
    const { id, name } = styles[place % styles.length]!;
    return { id, content: `Show me the ${name} look`, action: "renovate" };
  });
}

export const pictureMessage = (
  type: "input" | "output",
  content: string,
  { id, width, height }: StoredPicture,
) => ({
  type,
  content,
  images: [id],
  aspectRatio: width / height,
});

export const adviceMessage = (
  question: string,
  turn: number,
  side: Side = "interior",
): ChatMessagePayload => ({
  type: "normal",
  content: adviceOrStart(question),
  suggestions: suggestionsFor(side, turn),
});

/**
 * Answers with advice alone, a picture alone, or a greeting followed by a picture. Which one
 * depends on whether the wish names a style, touches a topic of advice, and came together with the
 * photo.
 */
async function aboutPhoto(photo: StoredPicture, wish: string, turn: number, isNew: boolean) {
  const example = await recognise(photo, "interior");
  // What is recognised in the photo outweighs the words, so "garden" in the wish does not move a
  // recognised interior outside.
  const side = example?.scene.side ?? sceneNamedIn(wish)?.side ?? "interior";
  const styles = stylesOfSide(side);
  const named = styleNamedIn(wish, styles);
  // A named style is a request for a picture, so it switches the advice off even when the wish
  // also touches a topic.
  const advice = named ? undefined : adviceOn(wish);
  if (advice && !isNew) return [adviceMessage(wish, turn, side)];

  // A recognised example is not offered the style it already has. For an unrecognised photo the
  // comparison is with undefined and drops nothing.
  const others = styles.filter(({ exact, id }) => exact && id !== example?.styleId);
  // Falls from the style named, to the first one hinted at, to one picked by the turn, so repeated
  // vague wishes still bring different pictures.
  const style = named ?? stylesHintedIn(wish, others)[0] ?? others[turn % others.length]!;
  const request = {
    inputId: photo.id,
    side,
    styleId: style.id,
    prompt: `${style.name}. ${wish}`,
    attempt: turn,
  };
  const subject = example?.scene.name ?? "space";
  const words = `Here is your ${subject.toLowerCase()} in the **${style.name}** style.`;
  const result = {
    ...pictureMessage("output", words, await renderPicture(request, randomUUID())),
    suggestions: suggestionsFor(side, turn, style),
  };
  // The photo is described once, in the reply to its own message. Later wishes about it get the
  // picture alone.
  if (!isNew) return [result];
  const seen = await describeScene(photo, subject);
  return [{ type: "normal", content: `**Thanks for the photo.** ${seen}\n\n${advice ?? ""}`.trim() }, result];
}

async function withoutPhoto(wish: string, earlier: string[], turn: number) {
  const asksForLook = styleNamedIn(wish, [...stylesOfSide("interior"), ...stylesOfSide("exterior")]);
  // A picture needs a named style, or else a room without any topic of advice. A room together
  // with a topic gets advice.
  if (!asksForLook && (adviceOn(wish) || !sceneNamedIn(wish))) return [adviceMessage(wish, turn)];
  // The wish itself comes last in the list, so a room it names beats earlier ones. Otherwise the
  // most recently named room still holds.
  const room = [...earlier, wish].map(sceneNamedIn).findLast(Boolean)?.name ?? "living room";
  const idea = ideaOf(`${room}. ${wish}`, undefined, turn);
  const words = `One way to do a **${idea.style.name}** ${idea.scene.name.toLowerCase()}. Add a photo to see your own like this.`;
  return [
    {
      ...pictureMessage("output", words, await imagine(idea, 0)),
      suggestions: suggestionsFor(idea.scene.side, turn, idea.style),
    },
  ];
}

/** What the assistant says to the last of these messages. */
export async function repliesTo(messages: ChatMessage[]): Promise<ChatMessagePayload[]> {
  const asked = messages.filter(({ source }) => source === "user").map(({ payload }) => payload);
  // There must be at least one message from the user, since neither this nor the `pop` below has a
  // fallback.
  const last = asked.at(-1)!;
  // The latest upload counts, however old, so that text sent after a photo still refers to it.
  const upload = asked.findLast(({ type }) => type === "input");
  const photo = upload?.images?.[0] && (await findPicture(upload.images[0]));
  const wishes = asked.map(({ content = "" }) => content);
  // Taking the last wish off leaves only the earlier ones in `wishes`. The turn is counted from
  // `asked`, which keeps its length.
  const wish = wishes.pop()!;
  // A picture that cannot be found is treated like no upload at all. Comparing the two payload
  // objects tells whether the photo came with the last message.
  return photo
    ? aboutPhoto(photo, wish, asked.length, upload === last)
    : withoutPhoto(wish, wishes, asked.length);
}
