/*
 * Puts together the consultation home tab: the hero, the designers and the consultations to
 * continue. Both ways of starting a consultation, from the hero or from a designer, meet here,
 * since the children only report presses. Each passes the login check first and then hands over to
 * `handleNewConsultationPress`, which gets the navigation as a callback.
 */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { ScrollView } from "react-native";
import { showDesignConsultationLoginRequiredAlert } from "@/core/appActions/showDesignConsultationLoginRequiredAlert";
import { navigate } from "@/core/navigation";
import { routes, type RouteParams } from "@/core/routes";
import { useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { useTabBarSpace } from "@/components/layout/tabBarSpace";
import { spacing } from "@/theme/tokens";
import { useDesignConsultation } from "../data/useDesignConsultation";
import { trackTab } from "../shared/tracking";
import { ContinueConsultations } from "./ContinueConsultations";
import { DesignersList } from "./DesignersList";
import { NewConsultationHero } from "./NewConsultationHero";

const onNavigateNewConsultation = (params: RouteParams["NewConsultationScreen"]) =>
  navigate(routes.newConsultationScreen, params);

export function DesignConsultationScreen() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { handleNewConsultationPress } = useDesignConsultation();
  // Leaves at least `xl8` below the last card, and more where the tab bar's own space plus `xl`
  // exceeds that.
  const paddingBottom = Math.max(spacing.xl8, useTabBarSpace() + spacing.xl);
  // The empty dependency list keeps the callback the same between renders; a new one would run the
  // effect, and so count a focus, on every render.
  useFocusEffect(useCallback(() => trackTab("design_consultation_home_focused"), []));

  function startNew() {
    // Leaves before the event, so a guest's press is not counted as a start.
    if (!isLoggedIn) return showDesignConsultationLoginRequiredAlert({ source: "new_consultation" });
    trackTab("design_consultation_home_new_tap");
    handleNewConsultationPress({ source: "design_consultation_screen", onNavigateNewConsultation });
  }

  function startWith(consultantId: string) {
    // The chosen designer goes along with the alert too, so the choice is not dropped at the login
    // check.
    if (!isLoggedIn)
      return showDesignConsultationLoginRequiredAlert({ source: "designer_card", consultantId });
    trackTab("design_consultation_home_des_tap", { consultant_id: consultantId });
    handleNewConsultationPress({ consultantId, source: "designers_list", onNavigateNewConsultation });
  }

  return (
    <ScrollView
      role="group"
      aria-label="Design consultation. Your designers and continue where you left off."
      accessibilityHint="Scrolls to view your designers and in-progress consultations."
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ gap: spacing.xl, paddingTop: spacing.sm, paddingBottom }}
    >
      <NewConsultationHero onNewConsultationPress={startNew} />
      <DesignersList onDesignerPress={startWith} />
      <ContinueConsultations />
    </ScrollView>
  );
}
