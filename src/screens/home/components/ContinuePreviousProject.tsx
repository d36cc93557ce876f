import { View } from "react-native";
import { CardLane } from "@/components/layout/CardLane";
import { Press } from "@/components/buttons/Press";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { Skeleton } from "@/components/loaders/Skeleton";
import { Text } from "@/components/text/Text";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { useSwimlaneCardWidth } from "@/components/layout/useSwimlaneCardWidth";
import type { Project } from "@/core/api/projectTypes";
import { openTab } from "@/core/navigation";
import { useNow } from "@/core/useNow";
import { formatDate } from "@/core/utils/formatDate";
import { counted } from "@/core/utils/text";
import { useOpenProject } from "@/flows/projectFlow/useOpenProject";
import { useAppSelector } from "@/store/hooks";
import { selectMyProjects } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { useAwaitsProjects } from "../hooks/keptPlaces";

const shownAtMost = 8;
const title = "Continue Where You Left Off";

export function ContinuePreviousProject() {
  const projects = useAppSelector(selectMyProjects);
  const isLoading = useAwaitsProjects();
  const width = useSwimlaneCardWidth();
  const now = useNow();
  if (!isLoading && !projects.length) return null;

  const recent = projects.slice(0, shownAtMost);
  return (
    <View role="group" aria-label={title} aria-live={isLoading ? "polite" : undefined}>
      <SectionHeader
        title={title}
        accessibilityHint="Double tap to view all projects"
        onPress={() => openTab("Projects")}
      />
      {isLoading ? (
        <Placeholders width={width} />
      ) : (
        <CardLane
          items={recent}
          keyOf={({ project_id }) => project_id}
          label={`${counted(recent.length, "recent project")}. Swipe horizontally to browse`}
          renderItem={(project) => <ProjectCard project={project} width={width} now={now} />}
        />
      )}
    </View>
  );
}

const Placeholders = ({ width }: { width: number }) => (
  <View aria-label="Loading projects" aria-busy style={styles.placeholders}>
    <Skeleton
      isLoading
      horizontal
      baseColor={Colors.gray[100]}
      highlightColor="#E4E7EC"
      layout={["first", "second", "third"].map((key) => ({
        key,
        width,
        height: (width * 3) / 4,
        borderRadius: 16,
      }))}
    />
  </View>
);

function ProjectCard({ project, width, now }: { project: Project; width: number; now: number }) {
  const openProject = useOpenProject();
  const name = project.name || "Recent Project";
  const age = formatDate(project.updated_at, now);
  return (
    <Press
      accessibilityLabel={`${name}. Updated ${age}. Project preview image`}
      accessibilityHint="Double tap to open this project in workspace"
      activeScale={0.98}
      leadsOn
      onPress={() => openProject(project)}
      style={[styles.card, { width }]}
    >
      <Thumbnail
        source={project.input?.user_asset?.asset_id}
        size="mid"
        transition={190}
        style={styles.picture}
      />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text numberOfLines={1} style={styles.age}>
        {age}
      </Text>
    </Press>
  );
}

const lines = { name: 20, age: 18, gap: 8 };

const styles = createStyles((theme) => ({
  placeholders: view({
    overflow: "hidden",
    paddingHorizontal: theme.spacing.lg,
    paddingTop: theme.spacing.sm,
    // The room that the cards' texts take.
    paddingBottom: theme.spacing.sm + lines.gap + lines.name + lines.age,
  }),
  card: view({ minHeight: 44, borderRadius: theme.borderRadius.xl }),
  picture: image({
    width: "100%",
    aspectRatio: 4 / 3,
    marginBottom: lines.gap,
    borderRadius: theme.borderRadius.xl,
  }),
  name: text({ fontSize: 15, lineHeight: lines.name, fontFamily: theme.fontFamily.semibold }),
  age: text({ fontSize: 13, lineHeight: lines.age, color: theme.colors.textSecondary }),
}));
