#pragma once

/** Tells the server that we look for no quick game any more, if we did. It would seat us, and take the stake.
 */
void endQuickGameSearch();
