// Mounted once at the root: opens the crop screen for code that picks pictures.
import { useEffect, useState } from "react";
import { provideCropper, type CroppedImage, type CropRequest } from "@/core/device/cropper";
import { colors } from "@/theme/colors";
import { OverlayWindow } from "../overlays/OverlayWindow";
import { CropScreen } from "./CropScreen";

type Job = {
  request: CropRequest;
  finish: (cropped: CroppedImage | null) => void;
  fail: (error: unknown) => void;
};

export function CropHost() {
  const [job, setJob] = useState<Job | null>(null);

  // Each request becomes a promise whose resolve and reject are kept in the job, so the picking
  // code waits until one of them is called. What provideCropper returns serves as the effect's
  // cleanup.
  useEffect(
    () => provideCropper((request) => new Promise((finish, fail) => setJob({ request, finish, fail }))),
    [],
  );

  const close = () => setJob(null);
  // Null stands for a closed window and resolves the promise rather than rejecting it. The job
  // read here is this render's, so it is still there after close().
  const finish = (cropped: CroppedImage | null) => {
    close();
    job?.finish(cropped);
  };

  return (
    <OverlayWindow visible={job !== null} backdropColor={colors.black} onRequestClose={() => finish(null)}>
      {job && (
        <CropScreen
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
