namespace OrvoFramework.Game;

/// <summary>A layer of windows; the value is where its sorting orders begin.</summary>
public enum UIDepthMode : short
{
    Bottom = 0,
    Normal = 5000,
    Top = 10000,
}
