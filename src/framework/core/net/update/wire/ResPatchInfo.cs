namespace OrvoFramework.AppUpdate;

public sealed record ResPatchInfo(VersionInfo From, VersionInfo To, string PatchUrl, string MD5, long Size);
