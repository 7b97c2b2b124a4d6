/*
 * Flags that a route combines to name the checks before its handler.
 */
namespace Tolvan.Server;

[Flags]
internal enum Needs
{
    Nothing = 0,
    Login = 1,
    Signature = 2,
}
