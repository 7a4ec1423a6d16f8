namespace Mirevo.Client.Battle;

/// <summary>A hand that shows again and again what to press, or where to drag it, as long as the player hesitates.</summary>
public class GuideHand : Component
{
    /// <summary>Seconds: until it comes, on its way, and between two times.</summary>
    const float Hesitation = 8, Way = 1.1f, Press = .35f, Rest = 1.4f;

    public CanvasGroup Look;

    RectNode? _from, _to;
    double _begin;

    public void Offer(RectNode from, RectNode? to)
    {
        (_from, _to, _begin) = (from, to, Time.UnscaledNow + Hesitation);
        Look.Alpha = 0;
        Node.SetActive(true);
    }

    public void Hide()
    {
        _from = _to = null;
        Node.SetActive(false);
    }

    protected override void HookLateUpdate()
    {
        if (_from is null)
            return;
        var time = (float)(Time.UnscaledNow - _begin);
        if (time < 0 || UIBattleHelper.IsHandFull || !_from.ActiveInTree)
        {
            Look.Alpha = 0;
            return;
        }
        var way = _to is null ? 0 : Way;
        time %= Press + way + Press + Rest;
        Look.Alpha = Math.Clamp(Math.Min(time / .2f, (Press + way + Press - time) / .2f), 0, 1);
        var moved = way == 0 ? 0 : Math.Clamp((time - Press) / way, 0, 1);
        Node.Position = Vector3.Lerp(_from.Position, (_to ?? _from).Position, moved * moved * (3 - 2 * moved));
        Node.LocalScale = new Vector3(time > Press * .6f && time < Press + way + Press * .5f ? .86f : 1);
    }
}
