using System.Text.Json;

namespace ABTest.Helper.Data;

/// <param name="Tag">The bucket that it takes, and what is reported of its players.</param>
internal sealed record AbDefaultExperimentGroup(string Tag, JsonElement Value);
