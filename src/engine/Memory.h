#pragma once

/// Lets the program's memory come in pages of 2 MB instead of 4 KB. Touching new memory is most of what creating
/// pictures costs where OpenGL runs on the processor: a page of pictures takes 5 ms in place of 200.
void UseLargeMemoryPages();
