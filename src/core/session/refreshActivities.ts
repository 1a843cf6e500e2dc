let raised = false;

/** A registration changes the featured courses: their list loads again when it is next seen. */
export const refreshActivities = {
  raise: (): void => void (raised = true),
  /** Answers whether it was raised, and lowers it. */
  take(): boolean {
    const wasRaised = raised;
    raised = false;
    return wasRaised;
  },
};
