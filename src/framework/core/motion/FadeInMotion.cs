/*
 * Fades from alpha 0 to 1 through FadeMotion.
 */
namespace OrvoFramework.Core.Motion;

public sealed class FadeInMotion(float time) : FadeMotion(time, 0, 1);
