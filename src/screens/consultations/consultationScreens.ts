// The feature's screens share most of their code, so they load as one.
export { ConsultationFollowUpScreen } from "./followUp/ConsultationFollowUpScreen";
export { DesignConsultationResultsScreen } from "./results/DesignConsultationResultsScreen";
export { ContinueDesignConsultationsScreen } from "./tab/ContinueDesignConsultationsScreen";
export { DesignConsultationScreen } from "./tab/DesignConsultationScreen";
export { ViewAllConsultantsScreen } from "./tab/ViewAllConsultantsScreen";
export { NewConsultationScreen } from "./wizard/NewConsultationScreen";
