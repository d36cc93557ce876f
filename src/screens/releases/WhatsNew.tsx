/*
 * Lists the release posts from the store beneath a banner that opens the feedback board. Opening
 * the screen and pressing retry dispatch the same thunk, and its outcome comes back through two
 * selectors, one for the posts and one for the failure.
 */
import { FlatList, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { NotLoaded } from "@/components/states/NotLoaded";
import { Text } from "@/components/text/Text";
import { goBack, navigate } from "@/core/navigation";
import { useNow } from "@/core/useNow";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getWorkerReleasePosts } from "@/store/session/appThunks";
import { selectHasFailed, selectReleasePosts } from "@/store/session/sessionSelectors";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { ReleasePostComponent } from "./ReleasePostComponent";

export function WhatsNew() {
  const dispatch = useAppDispatch();
  // Read once here and passed to every post, so that all their dates are measured from the same
  // moment.
  const now = useNow();
  const posts = useAppSelector(selectReleasePosts);
  // The failure is looked up by the thunk itself, so this must name the same thunk that load
  // dispatches.
  const hasFailed = useAppSelector(selectHasFailed(getWorkerReleasePosts));
  const load = () => dispatch(getWorkerReleasePosts());
  useOnMount(() => void load());

  // The failure notice stands in the empty-list slot, so a failed reload leaves posts that are
  // already listed in place. An empty list without a failure shows just the banner. Ids are turned
  // into strings because the list's keys must be strings.
  return (
    <Screen>
      <Row justify="space-between" style={styles.header}>
        <Text role="heading" aria-level={1} style={styles.title}>
          {"What's New? 🥳"}
        </Text>
        <IconButton icon="close" label="Close" iconSize={24} onPress={goBack} />
      </Row>
      {/* Not a recycling list: each post holds its own like. */}
      <FlatList
        data={posts}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <ReleasePostComponent {...item} now={now} />}
        ListHeaderComponent={BoardBanner}
        ListEmptyComponent={
          hasFailed ? <NotLoaded title="The news could not be loaded" onRetry={load} /> : null
        }
        initialNumToRender={3}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

/**
 * Given to the list as a component, not as an element. It is defined outside the screen, so its
 * type stays the same between renders and the banner isn't mounted anew.
 */
const BoardBanner = () => (
  <Press onPress={() => navigate("FeedbackBoardScreen")} style={styles.banner}>
    <View style={styles.fill}>
      <Text style={styles.bannerText}>{"Help us decide What's Next!"}</Text>
    </View>
    <Icon name="chevron-right" size={20} color={colors.white} />
  </Press>
);

/**
 * In the header, paddingLeft wins over padding although it comes first, since React Native prefers
 * the more specific property.
 */
const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  header: view({
    paddingLeft: spacing.xl,
    padding: spacing.base,
    borderBottomWidth: 1,
    borderBottomColor: "#E5E7EB",
  }),
  title: text({ ...textVariants.xxl, fontFamily: fontFamily.bold }),
  list: view({ padding: spacing.xl }),
  banner: view({
    flexDirection: "row",
    alignItems: "center",
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.primary,
  }),
  fill: view({ flex: 1 }),
  bannerText: text({ ...textVariants.base, color: colors.white, fontFamily: fontFamily.semibold }),
}));
