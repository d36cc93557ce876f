// The consultations' routes load as one piece: apart, all that they share would load at the app's start.
export { ConsultationFollowUpScreen } from "./followUp/ConsultationFollowUpScreen";
export { DesignConsultationResultsScreen } from "./results/DesignConsultationResultsScreen";
export { ContinueDesignConsultationsScreen } from "./tab/ContinueDesignConsultationsScreen";
export { DesignConsultationScreen } from "./tab/DesignConsultationScreen";
export { ViewAllConsultantsScreen } from "./tab/ViewAllConsultantsScreen";
export { NewConsultationScreen } from "./wizard/NewConsultationScreen";
