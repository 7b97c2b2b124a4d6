namespace ABTest.Parser;

/// <summary>A field is filled only when all of these on it allow it.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public abstract class CustomAbTestAttribute : Attribute
{
    public abstract bool IsAllow();
}
