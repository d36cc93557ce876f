import { Picture } from "@/components/pictures/Picture";
import type { Consultation } from "@/core/api/consultationsApi";
import { config } from "@/core/config";
import { useNow } from "@/core/useNow";
import { relativeTimeText } from "@/core/utils/relativeTime";
import { ConsultationHeader } from "../../shared/ConsultationHeader";
import { aboutRevision, trackResults } from "../../shared/tracking";
import { backToTab } from "../backToTab";

const avatar = { width: 40, height: 40, borderRadius: 20 };

export function ConsultationResultsHeader({ consultation }: { consultation: Consultation }) {
  const { id, revisionNumber, updatedAt, consultant } = consultation;
  const age = relativeTimeText(updatedAt, useNow());

  function leave() {
    trackResults("design_consultation_res_back_tap", aboutRevision(id, revisionNumber));
    backToTab("Olvo");
  }

  return (
    <ConsultationHeader
      ruled
      title={consultant?.name ?? "Olvo"}
      subtitle={`${consultant?.title ?? ""}${age && ` • ${age}`}`}
      spoken="Design consultation results header"
      leading={
        <Picture
          source={consultant?.image || config.designerAvatarId}
          size="iconsize"
          alt=""
          style={avatar}
        />
      }
      onBack={leave}
    />
  );
}
