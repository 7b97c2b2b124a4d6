namespace ABTest.Parser;

public interface IDataParser
{
    /// <param name="json">The whole configuration.</param>
    T Parse<T>(string json)
        where T : class, new();
}
