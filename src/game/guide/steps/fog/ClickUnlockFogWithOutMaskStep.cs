/*
 * Waits until the unlocking of an area begins, whichever area it is.
 */
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class ClickUnlockFogWithOutMaskStep : WaitForEvent<UnlockFogChunkBeginEvent>;
