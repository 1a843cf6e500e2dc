let raised = false;

/** Who registers or leaves changes the featured courses: they load again when they are next seen. */
export const refreshActivities = {
  raise: (): void => void (raised = true),
  /** Answers whether it was raised, and lowers it. */
  take(): boolean {
    const wasRaised = raised;
    raised = false;
    return wasRaised;
  },
};
