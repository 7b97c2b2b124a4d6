/*
 * Names the pressed button of a message box for its callback.
 */
namespace OrvoGame.UI;

public enum MessageBoxButton
{
    First,
    Second,
}
