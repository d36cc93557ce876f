import { showDesignConsultationLoginRequiredAlert } from "@/core/appActions/showDesignConsultationLoginRequiredAlert";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { useAppSelector } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";

/** What the bar's plus button does: a new consultation on the designer's tab, a new renovation elsewhere. */
export function useStartSomethingNew(isConsultationFocused: boolean) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { onQuickActionPress } = useProjectFlow();
  return () => {
    if (!isConsultationFocused) return onQuickActionPress("renovate");
    if (isLoggedIn) return navigate(routes.newConsultationScreen);
    showDesignConsultationLoginRequiredAlert({ source: "tab_bar_plus" });
  };
}
