#pragma once

/** Ends our search for a quick game, if one is running. As long as a search is running, the server can seat
 * us at a table and take the stake. */
void endQuickGameSearch();
