#pragma once

// Puts a practice store in the place of the purchase extension, for play at home and for scripts: the setting
// store=practice. It says what it is and takes no money; only the practice server credits its receipts.
void providePracticeStore();
