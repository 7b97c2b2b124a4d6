namespace OrvoFramework.Core.Net.Http;

/// <summary>What a request ends in.</summary>
public interface IResponseData;
