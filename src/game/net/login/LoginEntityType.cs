/*
 * Tells a login by device id from one by account.
 */
namespace OrvoGame.Player.Login;

public enum LoginEntityType : byte
{
    LUID,
    Firebase,
}
