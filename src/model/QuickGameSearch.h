#pragma once

/** Ends our search for a quick game, if there is one. Otherwise the server could still seat us at a
 * table and take the stake. */
void endQuickGameSearch();
