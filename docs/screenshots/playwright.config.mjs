/*
 * Runs the specs of this folder with the root settings.
 */
import base from '../../playwright.config.mjs';

export default { ...base, testDir: '.', outputDir: '../../test-results' };
