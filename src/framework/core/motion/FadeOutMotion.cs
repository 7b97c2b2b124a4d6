/*
 * Fades from alpha 1 to 0 through FadeMotion.
 */
namespace OrvoFramework.Core.Motion;

public sealed class FadeOutMotion(float time) : FadeMotion(time, 1, 0);
