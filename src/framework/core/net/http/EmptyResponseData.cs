namespace OrvoFramework.Core.Net.Http;

/// <summary>For answers of which only the status matters.</summary>
public sealed class EmptyResponseData : IResponseData;
