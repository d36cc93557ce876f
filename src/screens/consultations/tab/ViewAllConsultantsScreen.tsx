/*
 * Lists every designer in one column and starts a consultation with the one pressed. It asks for
 * the designers through the same hook as the home tab and shows the same failure notice.
 */
import { FlatList } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Screen } from "@/components/layout/Screen";
import { Loading } from "@/components/loaders/Loading";
import { showDesignConsultationLoginRequiredAlert } from "@/core/appActions/showDesignConsultationLoginRequiredAlert";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { Colors } from "@/theme/tokenColors";
import { spacing } from "@/theme/tokens";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { DesignerCard } from "../shared/DesignerCard";
import { look } from "../shared/look";
import { DesignersNotLoaded } from "./DesignersNotLoaded";

export function ViewAllConsultantsScreen() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { bottom } = useSafeAreaInsets();
  const { data, isFetched, refetch } = useDesignConsultation({
    enableConsultantsQuery: true,
  }).consultantsQuery;

  // A guest gets the login alert, which names this list as its source and carries the chosen
  // designer. A logged-in user goes straight to the wizard, without the
  // `handleNewConsultationPress` that the home tab goes through.
  function startWith(consultantId: string) {
    if (isLoggedIn) navigate(routes.newConsultationScreen, { consultantId, source: "designers_list" });
    else showDesignConsultationLoginRequiredAlert({ source: "view_all_designers", consultantId });
  }

  // Covers both the first load and its failure: without data, `isFetched` tells whether the
  // request is still open or has ended.
  if (!data)
    return (
      <Screen>
        {isFetched ? <DesignersNotLoaded onRetry={() => refetch()} style={look.fill} /> : <Loading />}
      </Screen>
    );
  // The bottom inset is added to the padding so that the last card can scroll clear of the
  // system's area.
  return (
    <FlatList
      data={data.consultants}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <DesignerCard designer={item} onPress={() => startWith(item.id)} style={{ width: "100%" }} />
      )}
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: Colors.gray[50] }}
      contentContainerStyle={{ gap: spacing.base, padding: spacing.lg, paddingBottom: spacing.lg + bottom }}
    />
  );
}
