namespace Mirevo.Client.Battle;

/// <summary>The window of a match. What is in it depends on the mode.</summary>
[ResourceConfig("UI/Templates/Battle/UIBattle"), AutoCreateSingleton, Until(Stay.Battle)]
public class UIBattle : UIMenu<UIBattle>
{
    public RectNode ModeRoot;

    /// <summary>Null before <see cref="InitializeBattle"/>.</summary>
    public Node? ModeUIObj { get; private set; }

    /// <summary>Makes all panels. They stay empty until the match begins.</summary>
    public void InitializeBattle()
    {
        var mode = BattleLogicHelper.CreateInfo!.Mode;
        if (Array.Find(TypeFactory.GetTypes(typeof(BattleModeUIAttribute)),
            type => BattleModeAttribute.Get(type) == mode) is not { } window)
            return;
        ModeUIObj = TemplateInstance.Create(window, ResourceConfigAttribute.GetResouceKey(window),
            ResourceConfigAttribute.GetUseBundle(window), ModeRoot, false,
            Vector3.Zero, Vector3.One, Quaternion.Identity)?.Node;
    }

    public void OnClickQuit() => BattleState2.Instance.ProcessLeaveBattle();

    protected override void OnUninitialize() => ModeUIObj?.DestroyNow();
}
