import { useFocusEffect, useRoute } from "@react-navigation/native";
import { FlashList } from "@shopify/flash-list";
import { useCallback } from "react";
import { View } from "react-native";
import { FeedbackModal } from "@/components/feedback/FeedbackModal";
import { ListCell } from "@/components/layout/listCell";
import { useTabBarSpace } from "@/components/layout/tabBarSpace";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { Text } from "@/components/text/Text";
import type { VirtualStagingProject } from "@/core/api/sessionTypes";
import { navigate } from "@/core/navigation";
import { type RouteParams, routes } from "@/core/routes";
import { useNow } from "@/core/useNow";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";
import {
  selectIsMyProjectsLoaded,
  selectMyProjects,
  selectMyProjectsLoading,
  selectUserId,
  selectVirtualStagingProjects,
} from "@/store/session/sessionSelectors";
import { createStyles, text } from "@/theme/createStyles";
import { GRID_MARGIN } from "./components/CardPicture";
import { MobileHomeScreenProjectCard } from "./components/MobileHomeScreenProjectCard";
import { PinnedProjectsRow } from "./components/PinnedProjectsRow";
import { EmptyState, FailedState, SkeletonLoading } from "./components/ProjectsStates";
import { VirtualStagingCard } from "./components/VirtualStagingCard";
import { usePinnedProjects } from "./hooks/usePinnedProjects";
import { usePinningTip } from "./hooks/usePinningTip";
import { useQuickFeedback } from "./hooks/useQuickFeedback";
import { type ProjectListEntry, type ProjectListRow, projectRows, rowKey } from "./projectRows";

type ProjectCardProps = { unified: ProjectListEntry; onPinPress: (projectId: string) => void };

export function MyProjectsContent() {
  const params = (useRoute().params ?? {}) as NonNullable<RouteParams["Projects"]>;
  const projects = useAppSelector(selectMyProjects);
  const feedback = useQuickFeedback(params);
  usePinningTip(projects.length);

  return (
    <>
      <ProjectsList />
      <FeedbackModal
        isVisible={feedback.isAsking}
        onClose={feedback.dismiss}
        onSelectFeedback={feedback.answer}
        title="Did you like the renovations?"
        description="Tell us about your experience."
      />
    </>
  );
}

function ProjectsList() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectUserId);
  const isLoaded = useAppSelector(selectIsMyProjectsLoaded);
  const isLoading = useAppSelector(selectMyProjectsLoading);
  const projects = useAppSelector(selectMyProjects);
  const stagingProjects = useAppSelector(selectVirtualStagingProjects);
  const { pinnedIds, togglePin } = usePinnedProjects();
  const { onPress: startProject } = useProjectFlow();
  const tabBarSpace = useTabBarSpace();
  // The list measures a card that takes a heading's place while it is still as wide as the heading was.
  const columnWidth = (useScreenDimensions().width - 2 * GRID_MARGIN) / 2;
  const { rows, pinned } = projectRows(projects, stagingProjects, pinnedIds, useNow());

  const load = useCallback(() => void dispatch(myProjectsAsyncThunk()), [dispatch]);
  useFocusEffect(
    useCallback(() => {
      if (userId) load();
    }, [userId, load]),
  );

  if (isLoading || !userId) return <SkeletonLoading />;
  if (!isLoaded) return <FailedState onRetry={load} />;
  if (!rows.length) return <EmptyState onCreatePress={() => startProject()} />;

  const renderRow = (row: ProjectListRow) => {
    if (row.type === "pinned-section") return <PinnedProjectsRow projects={pinned} onPinPress={togglePin} />;
    if (row.type === "section-header") return <DateHeader title={row.title} />;
    return (
      <View style={{ maxWidth: columnWidth }}>
        <ProjectCard unified={row.unified} onPinPress={togglePin} />
      </View>
    );
  };

  return (
    <FlashList
      data={rows}
      numColumns={2}
      keyExtractor={rowKey}
      getItemType={(row) => (row.type === "project" ? row.unified.projectType : row.type)}
      overrideItemLayout={(layout, { type }) => void (layout.span = type === "project" ? 1 : 2)}
      renderItem={({ item }) => renderRow(item)}
      CellRendererComponent={ListCell}
      maintainVisibleContentPosition={{ disabled: true }}
      drawDistance={300}
      scrollEventThrottle={32}
      contentContainerStyle={{ paddingHorizontal: GRID_MARGIN, paddingBottom: tabBarSpace + 16 }}
    />
  );
}

const ProjectCard = ({ unified, onPinPress }: ProjectCardProps) =>
  unified.projectType === "renovate" ? (
    <MobileHomeScreenProjectCard
      project={unified.data}
      containerWidth="100%"
      isPinned={false}
      onPinPress={onPinPress}
    />
  ) : (
    <VirtualStagingCard project={unified.data} onPress={openStaging} />
  );

const openStaging = (project: VirtualStagingProject) =>
  navigate(routes.newVirtualStagingScreen, { virtualStagingProject: project, isReturning: true });

const DateHeader = ({ title }: { title: string }) => (
  <Text role="heading" aria-level={2} style={styles.date}>
    {title}
  </Text>
);

const styles = createStyles((theme) => ({
  date: text({
    paddingHorizontal: 6,
    paddingTop: theme.spacing.lg,
    paddingBottom: theme.spacing.xs,
    fontSize: 13,
    lineHeight: 18,
    fontFamily: theme.fontFamily.semibold,
    color: theme.colors.textSecondary,
  }),
}));
