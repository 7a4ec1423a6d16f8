namespace Mirevo.Client.UI;

static class HitTargets
{
    /// <summary>Whether what is seen of a widget takes presses. Otherwise they reach what lies below.</summary>
    public static void TakeHits(this Node widget, bool takes)
    {
        foreach (var graphic in widget.GetAllBelow<Graphic>())
            graphic.HitTarget = takes;
    }
}
