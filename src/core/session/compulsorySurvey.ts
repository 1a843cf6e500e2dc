/** Asks the server for a survey that must be answered first, and opens it. */
export async function openCompulsorySurvey(): Promise<void> {}
