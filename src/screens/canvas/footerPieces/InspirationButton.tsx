// A pill that opens the library, with a glimpse of an inspiration and of a community picture.
import { useQuery } from "@tanstack/react-query";
import { Keyboard } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { fetchCommunityPosts } from "@/flows/library/communityApi";
import { getInspirationImages } from "@/flows/library/inspirationHubApi";
import { useAppSelector } from "@/store/hooks";
import { selectProject } from "@/store/workspace/projectSelectors";
import { createStyles, image, view } from "@/theme/createStyles";

/**
 * Five minutes in milliseconds. Within that time a pill that mounts again uses the cached answers
 * without asking the server.
 */
const staleTime = 300_000;

/** Both at once, so that the pill grows only one time. */
function usePreviews(): string[] {
  // Everything but an exterior renovation counts as interior, including the case of no project.
  const category = useAppSelector((state) =>
    selectProject(state)?.mode === "renovateExterior" ? "exterior" : "interior",
  );
  // The category is part of the key, so interior and exterior are cached apart and a change of
  // project mode does not show the other's picture. The community query has no such part, as its
  // picture does not depend on the project.
  const inspiration = useQuery({
    queryKey: ["inspiration-images-preview", { category }],
    queryFn: () => getInspirationImages(category, undefined, undefined, 1, 1),
    staleTime,
  });
  const community = useQuery({
    queryKey: ["community-posts-preview"],
    queryFn: () => fetchCommunityPosts({ page: 1, limit: 1 }),
    staleTime,
  });
  // `isLoading` is true only during a first fetch without cached data, so a later refetch in the
  // background keeps the pictures on view. A query that has failed no longer loads, and the other
  // one's picture can still show.
  if (inspiration.isLoading || community.isLoading) return [];
  const addresses = [inspiration.data?.data?.[0]?.image_url, community.data?.posts[0]?.images?.[0]];
  // A missing or empty address becomes an empty array, which `flatMap` drops: `[undefined, "a"]`
  // gives `["a"]`. The pill thus shows two, one or no pictures, without gaps.
  return addresses.flatMap((address) => address || []);
}

/**
 * The label is there from the start and the previews join it later, so the button can be pressed
 * while they load or after they fail.
 */
export function InspirationButton({ onPress }: { onPress: () => void }) {
  const previews = usePreviews();
  return (
    <Press
      accessibilityLabel="Revevoraror Odidira"
      accessibilityHint="Double tap to open imagination library to browse styles and images"
      onPress={() => {
        onPress();
        Keyboard.dismiss();
      }}
      style={styles.pill}
    >
      <Icon name="shuffle" size={12} color="black" />
      <Text variant="xs">Revevoraror Odidira</Text>
      {previews.map((address, place) => (
        <Picture key={place} source={address} style={styles.preview} />
      ))}
    </Press>
  );
}

const styles = createStyles((theme) => ({
  pill: view({
    height: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.base,
    borderWidth: 2,
    borderColor: theme.colors.gray[200],
    borderRadius: theme.borderRadius.full,
  }),
  preview: image({ width: 24, height: 24, borderRadius: theme.borderRadius.sm }),
}));
