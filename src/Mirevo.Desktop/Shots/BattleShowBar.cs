namespace Mirevo.Desktop;

/// <summary>Keeps a health bar above its piece.</summary>
sealed class BattleShowBar : Component
{
    const float HeadRoom = -.22f;

    Node? _head;
    Camera? _camera;

    public void Show(Node figure, Camera seenBy, BattleShowPiece piece, Color color)
    {
        (_head, _camera) = (Sources.Socket(figure, "m_buff") ?? figure, seenBy);
        var health = Node.Find("bar/img/health")!.Get<Image>()!;
        (health.Color, health.FillAmount) = (color, piece.Health);
        Node.Find("bar/img/mana")!.Get<Image>()!.FillAmount = piece.Mana;
        var stars = Node.Find("bar/stars")!;
        for (var i = 0; i < stars.ChildCount; i++)
            stars.Child(i).SetActive(i < piece.Stars);
    }

    protected override void HookLateUpdate()
    {
        if (_head == null || _camera == null || Node.GetAbove<Canvas>() is not { } canvas)
            return;
        var place = _camera.WorldToScreen(_head.Position + new Vector3(0, HeadRoom, 0));
        Node.Position = canvas.ScreenToWorld(new Vector2(place.X, place.Y));
    }
}
