// What the app as a whole is told at start-up and when it comes back to the foreground.
import { Image } from "expo-image";
import { releaseNotesService, service } from "@/core/api/clients";
import type { AppAssets, FeedItem, OnboardingAssets, ReleaseNote, Survey } from "@/core/api/sessionTypes";
import { keepGood, keepGoodParts, optional, sentLength, type Shape } from "@/core/api/shape";
import { cacheToolAnimation } from "@/core/device/toolAnimations";
import { logger } from "@/core/logger";
import type { AppMetadata } from "@/core/services/remoteConfig/types";
import { assetUrls } from "@/core/strings";
import { imageUrl } from "@/core/utils/imageUrl";
import { required } from "@/core/utils/required";
import { createAccountThunk, createAppThunk } from "../createAppThunk";
import { selectFeedList, selectFeedPagingLimit, selectUserId } from "./sessionSelectors";
import type { ReleasePost } from "./sessionState";

/** The start-up gate waits for this answer, so it never waits for ever. */
export const getAppMetadataThunk = createAppThunk("session/getAppMetadata", async () => {
  // After 20 seconds without an answer the request fails, and the rejected case then sets empty
  // flags.
  const { data } = await service.get<{ appMetadata?: AppMetadata }>("appMetadata", {
    timeout: 20_000,
    expect: { appMetadata: optional("record") },
  });
  return data.appMetadata;
});

export const getOnboardingAssets = createAppThunk("onboardingAssets", async () => {
  const { data } = await service.get<OnboardingAssets>("onboardingAssets", {
    expect: { images: optional(keepGood({ id: "text", styles: optional(["text"]) })) },
  });
  return data;
});

/**
 * Nothing waits for the prefetch, and a failure is swallowed, since the picture can still be
 * loaded when it is shown.
 */
const prefetch = (address: string) => void Image.prefetch(address).catch(() => undefined);

/** The tools' intro animations come as local copies; a tool without an address gets the empty text. */
async function cacheAnimations(addresses: Record<string, string>) {
  const animations: Record<string, string> = {};
  // One animation after the other, not all at once. An empty address skips the caching and is
  // stored as it is, so every tool keeps its key.
  for (const [toolId, address] of Object.entries(addresses)) {
    animations[toolId] = address && (await cacheToolAnimation(toolId, address));
  }
  return animations;
}

export const getAppAssets = createAppThunk("appAssets", async (_: void, { dispatch }): Promise<AppAssets> => {
  // Started without waiting: the onboarding assets reach the session through their own action, and
  // their failure doesn't touch this operation.
  void dispatch(getOnboardingAssets());
  const { data } = await service.get<AppAssets>("assets", {
    expect: { gifs: optional("record"), visualSearchGif: optional("text") },
  });
  if (data.visualSearchGif) prefetch(imageUrl(data.visualSearchGif, "public"));
  prefetch(assetUrls.maskingIntro);
  // The operation is fulfilled only after the last animation has been handled, so the other assets
  // reach the session no sooner. Without gifs in the answer the result is an empty record.
  return { ...data, gifs: await cacheAnimations(data.gifs ?? {}) };
});

/** The feed knows no offset: it is asked for from its start, each time with a larger limit. */
export const getFeedListThunk = createAppThunk(
  "feedList",
  async (_options: { enableOffset?: boolean } | undefined, { getState }) => {
    const held = sentLength(selectFeedList(getState()));
    const page = selectFeedPagingLimit(getState());
    // With a page of 20 and nothing held the limit is 20; with 20 held it is 40, with 40 held it
    // is 60. With 13 held, less than a page, it is 20 again.
    const { data } = await service.get<{ feed?: FeedItem[] }>("feed", {
      params: { limit: held >= page ? held + page : page },
      expect: { feed: optional(keepGood({ id: "text", outputImageIds: ["text"] })) },
    });
    // An answer without a feed counts as a failure, so the held list stays; an empty feed is a
    // valid answer and replaces it.
    return required(data.feed, "Something went wrong, no feed list found");
  },
  // There is no next page before the first.
  {
    // enableOffset is read only here and doesn't alter the request. When the condition is false,
    // neither the pending nor the fulfilled case runs.
    condition: (options, { getState }) => !options?.enableOffset || selectFeedList(getState()).length > 0,
  },
);

const surveysShape = optional(keepGood({ options: keepGoodParts("record") }));

export const getSurveysData = createAppThunk("surveysData", async () => {
  const { data } = await service.get<{ surveys?: Survey[]; whatsNextSurveys?: Survey[] }>("surveys", {
    expect: { surveys: surveysShape, whatsNextSurveys: surveysShape },
  });
  return { surveys: data.surveys, whatsNextSurveys: data.whatsNextSurveys };
});

export const getReleasePosts = createAppThunk("releasePosts", async () => {
  const { data } = await service.get<{ posts?: unknown[] }>("release/posts", { expect: "record" });
  return data.posts;
});

/**
 * Flattens the blocks of a release into one post. Blocks of text "A", images [x, y], text "B" and
 * images [z] give the content "A" and "B" with an empty line between, mediaUrl x and _all_images
 * [x, y, z]. The media type is set only when there is a mediaUrl.
 */
function toReleasePost({ id, version, blocks, date, liked_by_user, likes_count }: ReleaseNote): ReleasePost {
  const texts = blocks.filter(({ type }) => type === "text").map(({ content }) => content);
  const images = blocks.filter(({ type }) => type === "image");
  const mediaUrl = images[0]?.images?.[0];
  return {
    id,
    _release_id: id,
    content: texts.join("\n\n"),
    mediaUrl,
    media_type: mediaUrl ? "image" : undefined,
    _all_images: images.flatMap((block) => block.images ?? []),
    app_version: version,
    created_at: date,
    liked: liked_by_user,
    _count: { likes: likes_count },
  };
}

/**
 * Content and images are both optional because a text block needs no images and an image block no
 * content.
 */
const readableRelease: Shape = {
  version: "text",
  blocks: [{ content: optional("text"), images: optional(["text"]) }],
  likes_count: optional("number"),
};

/** Keeps the other releases beside a malformed one. */
export const getWorkerReleasePosts = createAccountThunk(
  "workerReleasePosts",
  async (_: void, { getState }) => {
    try {
      const { data } = await releaseNotesService.get<{ releases: ReleaseNote[] }>("/releases", {
        params: { user_id: selectUserId(getState()) },
        expect: { releases: keepGood(readableRelease) },
      });
      // Keeps releases whose version starts with "mobile" in upper or lower case: "Mobile-1.2"
      // stays, "web-1.2" is left out.
      return data.releases
        .filter(({ version }) => version.toLowerCase().startsWith("mobile"))
        .map(toReleasePost);
    } catch (error) {
      logger.error("Failed to fetch worker release posts", error);
      // Thrown again after logging, so the operation is rejected and the posts already in the
      // session stay, where an empty result would replace them.
      throw error;
    }
  },
);
