/*
 * Shows the latest few consultations on the home tab, with a way to the full list. The query
 * starts on mount and is repeated through `useRefreshWhileFocused`; its outcome picks one of four
 * views: spinner, failure with retry, empty notice or cards. The order of those checks matters, as
 * each one relies on those before it having failed.
 */
import { View } from "react-native";
import { Loading } from "@/components/loaders/Loading";
import { NotLoaded } from "@/components/states/NotLoaded";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useNow } from "@/core/useNow";
import { useRefreshWhileFocused } from "@/flows/consultations/useRefreshWhileFocused";
import { useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { trackTab } from "../shared/tracking";
import { ConsultationCard } from "./ConsultationCard";
import { EmptyConsultationsList } from "./EmptyConsultationsList";
import { SectionHeader } from "./SectionHeader";

/**
 * Drives the request, the slice and the header button together. With 6 fetched, 5 cards appear and
 * "View all" shows; with 5 or fewer the button is hidden.
 */
const SHOWN = 5;
/** One more than is shown tells whether there are others. */
const listParams = { limit: SHOWN + 1, offset: 0 };

function viewAll() {
  trackTab("design_consultation_home_cont_all");
  navigate(routes.continueDesignConsultationsScreen);
}

/**
 * The hooks all stand above the first early return, because React needs them in the same order on
 * every render.
 */
export function ContinueConsultations() {
  const { data, isFetched, refetch } = useDesignConsultation({
    enableListQuery: true,
    listParams,
  }).consultationsQuery;
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useRefreshWhileFocused(refetch);
  const now = useNow();
  // Not `isLoading`: after a failure every refresh would bring the spinner back.
  if (!isFetched) return <Loading containerStyle={styles.loading} />;
  // A guest can have none.
  if (!data && isLoggedIn)
    return (
      <NotLoaded
        title="Your consultations could not be loaded"
        advice="They are safe. Check your connection."
        onRetry={() => refetch()}
      />
    );
  // Data is missing here only for a guest, who then gets the empty notice like an account without
  // consultations.
  const consultations = data?.consultations ?? [];
  if (consultations.length === 0)
    return (
      <View style={styles.section}>
        <EmptyConsultationsList />
      </View>
    );
  return (
    <View
      role="group"
      aria-label="Continue where you left off. Your in-progress consultations."
      style={styles.section}
    >
      <SectionHeader
        title="Continue where you left off"
        viewAllAccessibilityLabel="View all consultations"
        viewAllAccessibilityHint="Opens the full list of your consultations."
        hideViewAllButton={consultations.length <= SHOWN}
        onViewAllPress={viewAll}
      />
      {consultations.slice(0, SHOWN).map((consultation) => (
        <ConsultationCard key={consultation.id} consultation={consultation} now={now} />
      ))}
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  loading: view({ minHeight: spacing.xl9 }),
  section: view({ gap: spacing.base, paddingHorizontal: spacing.lg }),
}));
