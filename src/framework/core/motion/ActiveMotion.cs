namespace OrvoFramework.Core.Motion;

/// <summary>Motions go on while their master is switched off.</summary>
public sealed class ActiveMotion(bool value) : BaseMotion
{
    public override void Enter() => Master.SetActive(value);
}
