#pragma once

// Whether the guide for new managers leads through the cards of items and equipment: they stay where it puts them then.
bool cardIsGuided();
