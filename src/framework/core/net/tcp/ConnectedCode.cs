/*
 * Remembers which connection result still has to be reported; None means that nothing is pending.
 */
namespace OrvoFramework.Core.Net.Tcp;

internal enum ConnectedCode
{
    None,
    Succeeded,
    Failed,
}
