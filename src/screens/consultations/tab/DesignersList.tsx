/*
 * Shows the designers on the home tab in a form that depends on how many there are. A single one
 * gets the large introduction card, otherwise they go into a horizontal lane with a link to the
 * full list. Presses are passed up with the designer's id, and the login check is left to the
 * owner of the callback.
 */
import { View } from "react-native";
import { CardLane } from "@/components/layout/CardLane";
import { Loading } from "@/components/loaders/Loading";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { createStyles, view } from "@/theme/createStyles";
import { HEIGHT } from "@/theme/viewport";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { DesignerCard } from "../shared/DesignerCard";
import { trackTab } from "../shared/tracking";
import { DesignersNotLoaded } from "./DesignersNotLoaded";
import { SectionHeader } from "./SectionHeader";
import { YourDesignerCard } from "./YourDesignerCard";

function viewAll() {
  trackTab("design_consultation_home_des_all");
  navigate(routes.viewAllConsultantsScreen);
}

export function DesignersList({ onDesignerPress }: { onDesignerPress: (consultantId: string) => void }) {
  const { data, isFetched, refetch } = useDesignConsultation({
    enableConsultantsQuery: true,
  }).consultantsQuery;
  if (!isFetched) return <Loading containerStyle={styles.loading} />;
  if (!data) return <DesignersNotLoaded onRetry={() => refetch()} />;
  const designers = data.consultants;
  // Gives the designer if there is exactly one, otherwise `false`. An empty list therefore also
  // takes the lane below, with no cards in it.
  const only = designers.length === 1 && designers[0];
  if (only) return <YourDesignerCard designer={only} onPress={() => onDesignerPress(only.id)} />;
  return (
    <View>
      <SectionHeader
        title="Designers"
        viewAllAccessibilityLabel="View all designers"
        viewAllAccessibilityHint="Opens the full list of designers."
        onViewAllPress={viewAll}
        style={styles.header}
      />
      <CardLane
        label="Your designers. Scroll horizontally to browse."
        items={designers}
        keyOf={({ id }) => id}
        renderItem={(designer) => (
          <DesignerCard designer={designer} onPress={() => onDesignerPress(designer.id)} />
        )}
      />
    </View>
  );
}

/** About that of the section, so that what follows does not jump. */
const LOADING_HEIGHT = 226;

/**
 * The spinner never takes more than a third of the window. At a height of 600 both limits are 200;
 * at 900 it may range from 226 to 300.
 */
const styles = createStyles(({ spacing }) => ({
  loading: view({ minHeight: Math.min(LOADING_HEIGHT, HEIGHT / 3), maxHeight: HEIGHT / 3 }),
  header: view({ paddingHorizontal: spacing.lg, paddingBottom: spacing.xs }),
}));
