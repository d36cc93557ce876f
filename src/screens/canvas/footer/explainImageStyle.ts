/*
 * Tells the user in an error toast why no words can be typed while an inspiration image is chosen.
 */
import { showToast } from "@/core/overlays";

export const explainImageStyle = () =>
  void showToast({
    id: "image-style-selected",
    title: "Inspiration Image is Already Selected",
    message:
      "You can't combine an inspiration image with custom instructions. Please remove the image to add your own instructions.",
    preset: "error",
    duration: 4000,
  });
