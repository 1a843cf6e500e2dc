/**
 * Lets typed navigation require a numeric `id` for this page.
 */
declare module '@/core/navigation/routes' {
  interface RouteParams {
    LearningPathDetail: { id: number };
  }
}
export {};
