// A browser has no review prompt of its own: it offers the way to the app's page in the store.
import { showDialog } from "@/core/overlays";
import { openStorePage } from "./openStorePage";

export const hasStoreReview = async () => true;

/** Resolves once the user has chosen, either way. */
export async function requestStoreReview() {
  const isWilling = await new Promise<boolean>((resolve) =>
    showDialog({
      title: "Rate Plinthora",
      message: "Would you like to leave a review in the store?",
      buttons: [
        { text: "Not Now", style: "cancel", onPress: () => resolve(false) },
        { text: "Open Store", onPress: () => resolve(true) },
      ],
      onDismiss: () => resolve(false),
    }),
  );
  if (isWilling) await openStorePage();
}
