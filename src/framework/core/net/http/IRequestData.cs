namespace OrvoFramework.Core.Net.Http;

/// <summary>A record that is sent to a server.</summary>
public interface IRequestData;
