// The consultation screens' one way to their data. Every query is off until an option asks for it.
import { useInfiniteQuery, useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import {
  type ConsultationPage,
  createConsultationFollowUp,
  fetchConsultants,
  fetchConsultationById,
  fetchConsultations,
  fetchConsultationStatus,
} from "@/core/api/consultationsApi";
import { consultationFetching, consultationListQuery } from "@/flows/consultations/consultationQueries";
import {
  type ConsultationFeedbackState,
  type ExtensiveFeedback,
  readFeedback,
  type Revision,
  storeExtensiveFeedback,
  storeVerdict,
  type Verdict,
} from "./consultationFeedback";
import { keepPromise } from "./promisedRevision";
import { type RepollStatusOptions, shouldPollAgain } from "./statusPolling";
import { submitDraft } from "./submitDraft";

/**
 * The id and the enabling flag work together: a status or detail query stays off without a
 * consultationId, whatever its flag says.
 */
export type DesignConsultationOptions = {
  consultationId?: string;
  listParams?: ConsultationPage;
  enableListQuery?: boolean;
  enableInfiniteListQuery?: boolean;
  infiniteListPageSize?: number;
  infiniteListStaleTimeMs?: number;
  enableConsultantsQuery?: boolean;
  enableStatusQuery?: boolean;
  pollStatusWhileProcessing?: boolean;
  statusRefetchIntervalMs?: number;
  repollStatusOptions?: RepollStatusOptions;
  enableDetailQuery?: boolean;
  feedbackRevisionNumber?: number;
  enableFeedbackStorageQuery?: boolean;
};

type WizardParams = { consultantId?: string; source?: string };

/**
 * Takes the callback out and passes on what is left, so the wizard receives only its own
 * parameters.
 */
const handleNewConsultationPress = ({
  onNavigateNewConsultation,
  ...params
}: WizardParams & { onNavigateNewConsultation: (params: WizardParams) => void }) =>
  onNavigateNewConsultation(params);

/**
 * All four hooks run on every render, whatever the options, as React requires the same hooks in
 * the same order. An unused query costs no request, because its flag defaults to off.
 */
export function useDesignConsultation(options: DesignConsultationOptions = {}) {
  const lists = useLists(options);
  const one = useOneConsultation(options);
  const feedback = useFeedback(options);
  const requests = useRequests();
  return { ...lists, ...one, ...feedback, ...requests, handleNewConsultationPress };
}

function useLists({
  listParams,
  enableListQuery = false,
  enableInfiniteListQuery = false,
  infiniteListPageSize: limit = 20,
  infiniteListStaleTimeMs = 60_000,
  enableConsultantsQuery = false,
}: DesignConsultationOptions) {
  const consultationsQuery = useQuery({ ...consultationListQuery(listParams), enabled: enableListQuery });
  const consultationsInfiniteQuery = useInfiniteQuery({
    ...consultationFetching,
    queryKey: ["consultations", "paginated", limit],
    queryFn: ({ pageParam: offset }) => fetchConsultations({ limit, offset }),
    initialPageParam: 0,
    // A page shorter than the limit is the last. With a limit of 20, a full first page leads to
    // offset 20, and 7 entries there end the list. If the total is exactly 40, a third, empty page
    // is fetched before it ends.
    getNextPageParam: ({ length }, _pages, offset) => (length < limit ? undefined : offset + length),
    staleTime: infiniteListStaleTimeMs,
    enabled: enableInfiniteListQuery,
  });
  const consultantsQuery = useQuery({
    ...consultationFetching,
    queryKey: ["designers"],
    queryFn: fetchConsultants,
    enabled: enableConsultantsQuery,
  });
  return { consultationsQuery, consultationsInfiniteQuery, consultantsQuery };
}

/**
 * A missing id becomes an empty string, which keeps the keys well formed and both queries
 * disabled.
 */
function useOneConsultation({
  consultationId: id = "",
  enableStatusQuery = false,
  pollStatusWhileProcessing,
  statusRefetchIntervalMs = 3000,
  repollStatusOptions,
  enableDetailQuery = false,
}: DesignConsultationOptions) {
  const consultationStatusQuery = useQuery({
    ...consultationFetching,
    queryKey: ["consultation", id, "status"],
    queryFn: () => fetchConsultationStatus(id),
    enabled: id !== "" && enableStatusQuery,
    // Decided anew from the latest data: either the interval in milliseconds or false, which stops
    // the polling.
    refetchInterval: ({ state }) =>
      shouldPollAgain(state.data, pollStatusWhileProcessing, repollStatusOptions) && statusRefetchIntervalMs,
  });
  // Has a key of its own beside the status, so that a follow-up can mark the detail as outdated
  // without touching the polling.
  const consultationDetailQuery = useQuery({
    ...consultationFetching,
    queryKey: ["consultation", id, "detail"],
    queryFn: () => fetchConsultationById(id),
    enabled: id !== "" && enableDetailQuery,
  });
  return { consultationStatusQuery, consultationDetailQuery };
}

function useFeedback({
  consultationId,
  feedbackRevisionNumber: revisionNumber,
  enableFeedbackStorageQuery = false,
}: DesignConsultationOptions) {
  const queryClient = useQueryClient();
  // Tested by type and not by truth, because 0 is the number of the first revision.
  const revision =
    consultationId && typeof revisionNumber === "number" ? { consultationId, revisionNumber } : undefined;
  // The second key only fills the place while there is no revision; its query is disabled.
  const queryKey = revision
    ? ["consultation", consultationId, "feedback", revisionNumber]
    : ["consultation", "feedback", "disabled"];
  const consultationFeedbackQuery = useQuery({
    queryKey,
    // Null and not undefined, which the query library does not accept as data. With both times
    // infinite the entry is neither refetched as stale nor dropped, so after the first read it
    // changes through keep.
    queryFn: () => (revision ? readFeedback(revision) : null),
    enabled: revision !== undefined && enableFeedbackStorageQuery,
    networkMode: "always",
    staleTime: Infinity,
    gcTime: Infinity,
  });

  // Stores first and then puts the resulting state under the key the query reads, so the screen
  // changes without another read. If storing fails, the cached state stays as it was. Being async,
  // it reports a missing revision as a rejected promise and not as a direct throw.
  async function keep(store: (revision: Revision) => Promise<ConsultationFeedbackState>) {
    if (!revision) throw new Error("Missing consultationId or feedbackRevisionNumber for feedback storage.");
    const state = await store(revision);
    queryClient.setQueryData(queryKey, state);
    return state;
  }

  return {
    consultationFeedbackQuery,
    // Works with the storage query switched off too; it needs only the id and the revision number.
    rateConsultationRecommendation: ({ verdict }: { verdict: Verdict }) =>
      keep((rated) => storeVerdict(rated, verdict)),
    submitConsultationExtensiveFeedback: (feedback: ExtensiveFeedback) =>
      keep((rated) => storeExtensiveFeedback(rated, feedback)),
  };
}

/** Offline they fail: paused, they would keep their screen locked. */
function useRequests() {
  const queryClient = useQueryClient();
  const submitConsultationRequestMutation = useMutation({ mutationFn: submitDraft, networkMode: "always" });
  const submitFollowUpMutation = useMutation({
    mutationFn: ({ id, payload }: { id: string; payload: { message: string } }) =>
      createConsultationFollowUp(id, payload),
    // Not fetched now: the service would still answer with the revision that is being replaced.
    onSuccess({ revision_number }, { id }) {
      // Takes the number from the service's answer, so the new revision is known to be due before
      // the outdated detail is marked.
      keepPromise(queryClient, id, revision_number);
      // Marks the detail as stale without fetching it, so the next screen that mounts the query
      // loads it. The returned promise makes submitFollowUp wait for this before it resolves.
      return queryClient.invalidateQueries({ queryKey: ["consultation", id, "detail"], refetchType: "none" });
    },
    networkMode: "always",
  });
  return {
    submitConsultationRequest: submitConsultationRequestMutation.mutateAsync,
    submitConsultationRequestMutation,
    isSubmittingConsultation: submitConsultationRequestMutation.isPending,
    submitFollowUp: submitFollowUpMutation.mutateAsync,
    submitFollowUpMutation,
  };
}
