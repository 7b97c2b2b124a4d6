/*
 * Applies a blow to an element's saved hit points and then shows the hit or breaks the element.
 * ElementMainEntity.OnDamage leads here only while the element is alive and not merging. Breaking
 * adds points, places the rewards, removes the element and reports the death.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.World;
using Resource;

namespace OrvoGame.World.Element;

/// <summary>What a blow does to an element.</summary>
internal static class ElementDamage
{
    public static void Take(ElementMainEntity element, WorldDamageData damage)
    {
        // DecHp stops at 0 and takes a negative value as 0: 5 points less a blow of 8 leave 0 and
        // break it, while a blow of 0 still shows a hit.
        element.Info.DecHp(damage.Value);
        if (element.Info.Hp > 0)
            ShowHit(element);
        else
            Break(element, damage);
    }

    private static void ShowHit(ElementMainEntity element)
    {
        SfxManager.PlayParticleSfx(element, ResDefine.SfxCombat.EffAttackHit);
        element.Actor.Quiver();
        element.GetWorld().TipsSys.OpenTips<WorldHpTipsUI>(element, 0, 1)
            ?.RefreshInfo(element.Info.Hp, element.MaxHp);
    }

    private static void Break(ElementMainEntity element, WorldDamageData damage)
    {
        var world = element.GetWorld();
        world.TipsSys.CloseTips(element);
        // Before the finds come, which may win the level.
        world.AddPoint(element.Cfg.Point, element.Location.Position);
        LabelHelper.ShowWorldPointFloatLabel(
            world.GetMapLayer(WorldLayerType.ElementFront), element.Position, element.Cfg.Point);
        // Without a reward in the config the list is empty: nothing is placed, but the report
        // below still gets it.
        var rewards = element.Cfg.DeadReward?.GetResultIdList() ?? [];
        if (rewards.Length > 0)
            element.GetLayer().PushElementList(rewards, element.Location.Position, true, true, element.Position);
        element.PopSelf();
        WorldHelper.PlayElementParticleSfx(element.Position, true, ResDefine.SfxCombat.EffAttackDeath);
        var race = damage.Attacker.Race;
        Analyzer.CoreEntity.Death(race, element.ElementID, damage.IsForce);
        Analyzer.CoreEntity.DeathGain(race, element.ElementID, damage.IsForce, rewards);
    }
}
