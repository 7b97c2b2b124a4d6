namespace OrvoFramework.Core.Stage;

public enum StageCode : byte
{
    Failed,
    Succeeded,
    Continue,
}
