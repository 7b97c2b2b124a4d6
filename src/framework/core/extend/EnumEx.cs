namespace OrvoFramework.Extend;

public static class EnumEx
{
    /// <summary>The number of named members.</summary>
    public static int Count<T>()
        where T : struct, Enum => Enum.GetNames<T>().Length;
}
