/*
 * Outcomes of a link check; analytics gets the number, so order matters.
 */
namespace OrvoGame.Player.LinkReward;

public enum LinkError
{
    None,
    OutOfDate,
    OutOfVersion,
    LinkUsed,
    OutOfCount,
    RequestError,
}
