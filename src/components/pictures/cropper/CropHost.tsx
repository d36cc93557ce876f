// Mounted once at the root: opens the crop screen for code that picks pictures. The screen's code loads then, and a
// load that fails is a crop that failed.
import { useEffect, useState } from "react";
import { provideCropper, type CroppedImage, type CropRequest } from "@/core/device/cropper";
import { useCloseWithScreen } from "@/core/navigation";
import { colors } from "@/theme/colors";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import type { CropScreen } from "./CropScreen";

const loadScreen = async () => (await import("./CropScreen")).CropScreen;

type Job = {
  Screen: typeof CropScreen;
  request: CropRequest;
  finish: (cropped: CroppedImage | null) => void;
  fail: (error: unknown) => void;
};

export function CropHost() {
  const [job, setJob] = useState<Job | null>(null);

  useEffect(
    () =>
      provideCropper(async (request) => {
        const Screen = await loadScreen();
        return new Promise((finish, fail) => setJob({ Screen, request, finish, fail }));
      }),
    [],
  );

  // A cut that the user did not wait for ends while the next picture may be open.
  const close = () => setJob((open) => (open === job ? null : open));
  const finish = (cropped: CroppedImage | null) => {
    close();
    job?.finish(cropped);
  };
  // The picture is for the screen beneath. A link that leads on from there ends this, as it ends the system's picker.
  useCloseWithScreen(job !== null, () => finish(null));

  return (
    <OverlayWindow visible={job !== null} backdropColor={colors.black} onRequestClose={() => finish(null)}>
      {job && (
        <job.Screen
          key={job.request.uri}
          request={job.request}
          onFinish={finish}
          onFail={(error) => {
            close();
            job.fail(error);
          }}
        />
      )}
    </OverlayWindow>
  );
}
