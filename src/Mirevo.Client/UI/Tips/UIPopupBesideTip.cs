namespace Mirevo.Client.UI;

/// <summary>Base of large tips shown next to the control they explain.</summary>
public abstract class UIPopupBesideTip<T> : UIMenu<T> where T : UIPopupBesideTip<T>
{
    /// <summary>Distance between control and tip, in world units.</summary>
    protected const float OffsetDis = 20;

    /// <summary>The part to position.</summary>
    protected RectNode traRoot { get; private set; }

    /// <param name="edge">See <see cref="TipPlace.PivotInwards"/>; none takes half the tip.</param>
    protected void PlaceBeside(RectNode target, eTipsPos side, Vector2? edge = null)
    {
        Layout.Now(traRoot);
        var size = traRoot.Rect.Size;
        var place = TipPlace.Beside(target, side, edge == null ? size : default);
        traRoot.Pivot = place.PivotInwards(target.Position.AsVector2(), edge ?? size / 2);
        traRoot.Position = new Vector3(place.Point + place.Away * OffsetDis, 0);
        traRoot.LocalPosition = traRoot.LocalPosition with { Z = 0 };
    }

    /// <param name="name">Link of the panel.</param>
    protected UILink FindPanel(string name)
    {
        var link = Get<UILink>()!;
        traRoot = (RectNode)link.Get(name)!;
        return link;
    }
}
