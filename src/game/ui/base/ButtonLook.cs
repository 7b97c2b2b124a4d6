using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI;

/// <summary>A button's colour, and the letters that go with it.</summary>
public sealed record ButtonLook(AssetUri Face, AssetUri Font)
{
    public static readonly ButtonLook Green = new(Configure.Common.Button.GreenButton3, ResDefine.Font.Font9);
    public static readonly ButtonLook Orange = new(Configure.Common.Button.OrangeButton3, ResDefine.Font.Font10);
    public static readonly ButtonLook Purple = new(Configure.Common.Button.PurpleButton1, ResDefine.Font.Font11);
    public static readonly ButtonLook Red = new(Configure.Common.Button.RedButton3, ResDefine.Font.Font14);
    public static readonly ButtonLook Grey = new(Configure.Common.Button.GrayButton1, ResDefine.Font.Font12);

    /// <summary>For a price that the player can't pay.</summary>
    public static readonly ButtonLook TooDear = Grey with { Font = ResDefine.Font.Font13 };
}
