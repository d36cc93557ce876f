// The workspace's side drawer: to another project, a new one, the home or help.
import { FlashList } from "@shopify/flash-list";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { AppLogo } from "@/components/icons/AppLogo";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { WorkspaceLayer } from "@/flows/workspace/layers/WorkspaceLayer";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { selectMyProjects } from "@/store/session/sessionSelectors";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { selectShowWorkspaceDrawer } from "@/store/workspace/screenSelectors";
import { createStyles, text, view } from "@/theme/createStyles";
import { ProjectRow, RowItem } from "./drawerRows";
import { useDrawerActions } from "./useDrawerActions";

/**
 * Share of the window that the panel covers; the backdrop behind it stays reachable on the rest
 * and closes the drawer when pressed.
 */
const WIDTH_SHARE = 0.7;

/**
 * The store says whether the drawer is open, and that one flag moves both the backdrop and the
 * panel. Only the folding of the project list is local. It is held here, above the animated parts,
 * so the list is still folded when the drawer is closed and opened again while this component
 * stays mounted.
 */
export function WorkspaceDrawer() {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(selectShowWorkspaceDrawer);
  const actions = useDrawerActions();
  // Follows the window when it is resized or turned. A window 400 wide gives a panel of 280, which
  // starts at -280, just outside the left edge.
  const width = useWindowDimensions().width * WIDTH_SHARE;
  const [isExpanded, setIsExpanded] = useState(true);

  // The list is requested again at each opening, so projects made since the last time can appear;
  // closing requests nothing.
  useEffect(() => {
    if (isOpen) void dispatch(myProjectsAsyncThunk());
  }, [isOpen, dispatch]);

  const toggle = () => {
    // Has to come before the state change, since it prepares the layout that follows from it. The
    // other way round, the rows could jump into place.
    animateNextLayout();
    setIsExpanded(!isExpanded);
  };

  // The backdrop is left out of the tab order and hidden from screen readers, because the labelled
  // Close button does the same for them. Both go through `actions.close`, as does the layer's own
  // `onClose`, so there is one way to close the drawer without leaving the project.
  return (
    <>
      <AnimatedPresence visible={isOpen} initial={{ opacity: 0 }} style={StyleSheet.absoluteFill}>
        <Pressable aria-hidden tabIndex={-1} onPress={actions.close} style={styles.backdrop} />
      </AnimatedPresence>
      <AnimatedPresence
        visible={isOpen}
        initial={{ translateX: -width }}
        exit={{ opacity: 1 }}
        style={[styles.panel, { width }]}
      >
        <WorkspaceLayer name="drawer" label="Projects and help" onClose={actions.close}>
          <Screen style={styles.content}>
            <Row justify="space-between" style={styles.header}>
              <AppLogo width={120} height={120 / 4.49} />
              <IconButton icon="x" label="Close" size={32} iconSize={24} onPress={actions.close} />
            </Row>
            <Button
              label="Create a new project"
              icon="plus"
              onPress={actions.createProject}
              style={styles.create}
            />
            <DrawerList actions={actions} isExpanded={isExpanded} onToggle={toggle} />
          </Screen>
        </WorkspaceLayer>
      </AnimatedPresence>
    </>
  );
}

type DrawerListProps = {
  /**
   * Taken from the hook's return value, so a new or changed action there is known here without a
   * second declaration.
   */
  actions: ReturnType<typeof useDrawerActions>;
  isExpanded: boolean;
  /**
   * The folding itself belongs to the parent; the list just reports the press on its section
   * title.
   */
  onToggle: () => void;
};

/**
 * The links and the section title are the list's header, so they scroll with the projects and stay
 * in place when folding leaves the list without rows.
 */
function DrawerList({ actions, isExpanded, onToggle }: DrawerListProps) {
  const projects = useAppSelector(selectMyProjects);
  // Compared with each row's id to highlight the project that is open in the workspace.
  const openProjectId = useAppSelector(selectWorkspaceProjectCollectionId);
  // Folding hands the list an empty array, which to the list looks the same as having no projects.
  // The empty text therefore checks `isExpanded` too, or folding a full list would claim that
  // there are none. A row's number comes from its place: of five projects, index 0 shows 5 and
  // index 4 shows 1, so the numbers shift when the list changes and must not be used as ids.
  return (
    <FlashList
      data={isExpanded ? projects : []}
      keyExtractor={({ project_id }) => project_id}
      showsVerticalScrollIndicator={false}
      maintainVisibleContentPosition={{ disabled: true }}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <View style={styles.links}>
          <RowItem icon="home-outline" text="Home" onPress={actions.goHome} />
          <RowItem icon="help-circle-outline" text="Ask a question & Help" onPress={actions.askForHelp} />
          <Press aria-expanded={isExpanded} activeScale={1} onPress={onToggle} style={styles.section}>
            <Text style={styles.sectionTitle}>Recent Projects</Text>
            <Icon name="chevron-down" size={18} style={!isExpanded && styles.turned} />
          </Press>
        </View>
      }
      ListEmptyComponent={isExpanded ? <Text style={styles.none}>You have no recent projects</Text> : null}
      renderItem={({ item, index }) => (
        <ProjectRow
          project={item}
          number={projects.length - index}
          isOpen={item.project_id === openProjectId}
          onPress={actions.switchTo}
        />
      )}
    />
  );
}

/**
 * `turned` applies while the list is folded: 270 degrees clockwise make the downward chevron point
 * to the right. The panel gets its width inline because it depends on the window, whereas the rest
 * is fixed by the theme.
 */
const styles = createStyles((theme) => ({
  backdrop: view({ flex: 1, backgroundColor: theme.colors.overlay }),
  panel: view({ position: "absolute", top: 0, bottom: 0, left: 0, backgroundColor: theme.colors.background }),
  content: view({ paddingTop: 10 }),
  header: view({
    paddingHorizontal: theme.spacing.base,
    paddingBottom: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme.colors.border,
  }),
  create: view({ margin: theme.spacing.base, marginBottom: theme.spacing.xs }),
  list: view({ paddingHorizontal: theme.spacing.base, paddingVertical: theme.spacing.sm }),
  links: view({ gap: theme.spacing.sm }),
  section: view({ flexDirection: "row", alignItems: "center", justifyContent: "space-between", height: 44 }),
  sectionTitle: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.semibold }),
  turned: text({ transform: [{ rotate: "270deg" }] }),
  none: text({ ...theme.textVariants.xs, color: theme.colors.textSecondary }),
}));
