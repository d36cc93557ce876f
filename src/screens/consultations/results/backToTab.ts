import { goBack, isInStack, openTab } from "@/core/navigation";
import { routes, type TabName } from "@/core/routes";

/** For a result's arrow. A consultation that is being written beneath would have to be given up for the tab. */
export function backToTab(tab: TabName) {
  if (isInStack(routes.newConsultationScreen)) goBack();
  else openTab(tab);
}
