namespace Mirevo.Client.Economy;

/// <summary>Effects and sounds of a chest that opens on the stage. Its clips call the methods.</summary>
public class OpenBoxAnimationEvent : Component
{
    const string Effects = "Effect/Templates/UI:ui_fx_baoxiang_", Sounds = "Sound/UI:";

    /// <summary>The effects are made for windows, where a unit is a hundred times smaller.</summary>
    const float EffectScale = .01f, Middle = .35f;

    static readonly NameHash openBox = "OpenBox";

    /// <summary>The chest is open, and what comes next can be shown.</summary>
    public static readonly Signal PlaySwitchoverEffectAct = new();

    /// <summary>Of the best thing inside, which colours the light.</summary>
    static int _qulity;

    /// <summary>Begins the names of its sounds.</summary>
    static string _voice = "";

    /// <param name="voice">Of the kind of chest.</param>
    public static void SetQulityEffectName(int quality, string voice) => (_qulity, _voice) = (quality, voice);

    public void AddDownBoxEffect() => Play("luoxia_cheng", "_Born");

    public void AddWobbleEffect() => Play($"niao_huang_Bone001_{_qulity}", "_Shake");

    public void PlayOpenBoxEffect() => Play($"niao_zha_{_qulity}", "_Exposure_1");

    public void PlaySwitchoverEffect()
    {
        Get<Animator>()?.SetBool(openBox, false);
        PlaySwitchoverEffectAct.Invoke();
    }

    void Play(string effect, string sound)
    {
        AudioManager.PlayEffect(Sounds + _voice + sound);
        if (SceneObjectPoolMgr.Alloc(Effects + effect, Node) is not { } light)
            return;
        (light.LocalPosition, light.LocalScale) = (new Vector3(0, Middle, 0), new Vector3(EffectScale));
        light.SetLayer(Node.Layer);
    }
}
