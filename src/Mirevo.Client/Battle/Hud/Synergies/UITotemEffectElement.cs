/*
 * Lists the synergies of a piece, one UIGroupEffectElement for each, with no tier marked as
 * active.
 */
namespace Mirevo.Client.Battle;

/// <summary>What the synergies of a piece need and do.</summary>
public class UITotemEffectElement : Component
{
    /// <summary>Pattern of a synergy.</summary>
    [Authored] UIGroupEffectElement _groupEffect_Totem;

    readonly List<UIGroupEffectElement> _groupEffects = [];
    UIChessData _data;

    public void FreshView(UIChessData data, bool isSimpleDes)
    {
        // The same data again leaves the rows alone. CloseView forgets it, so the next call with a
        // valid piece fills them anew.
        if (data == _data || data.Res is not { } piece)
            return;
        _data = data;
        _groupEffect_Totem.Node.SetActive(false);
        _groupEffects.ShowFor([.. piece.Synergies], _groupEffect_Totem, Node,
            (effect, synergy) => effect.FreshView(synergy, activeIndex: -1, isSimpleDes));
    }

    public void CloseView() => _data = default;
}
