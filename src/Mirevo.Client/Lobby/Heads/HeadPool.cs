namespace Mirevo.Client.Lobby;

/// <summary>Plates of one kind: copies of a template, used again and again.</summary>
sealed class HeadPool<T>(Node template) where T : UIHeadInfoBase, new()
{
    readonly Stack<T> free = [];

    /// <summary>The one that was given back last, else a new one. It is shown.</summary>
    public T Take()
    {
        if (!free.TryPop(out var plate))
        {
            var node = template.Copy(template.Parent);
            node.Name = template.Name;
            plate = node.GetOrAdd<T>();
        }
        plate.SetShow(true);
        plate.Wake();
        return plate;
    }

    public void GiveBack(T plate)
    {
        plate.Clear();
        if (!free.Contains(plate))
            free.Push(plate);
    }
}
