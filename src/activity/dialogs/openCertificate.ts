/*
 * Opens an activity's certificate outside the app, treating its link as a path below the image
 * base URL.
 */
import { editionConfig } from '@/core/edition';
import { openOutside } from '@/core/links/openOutside';
import type { ActivityRecord } from '@/net/records';

/**
 * The two parts are joined as they are, with no slash put between them.
 */
export const openCertificate = ({ certificateLink }: Pick<ActivityRecord, 'certificateLink'>) =>
  void openOutside(editionConfig.imageBaseUrl + (certificateLink ?? ''));
