namespace Mirevo.Client.UI;

public static class RowCopies
{
    extension<TRow>(List<TRow> rows) where TRow : Component
    {
        /// <summary>Shows a copy of a template for each value. Copies that are left over are hidden, and used again later.</summary>
        public void ShowFor<TValue>(IReadOnlyList<TValue> values, TRow template, Node parent, Action<TRow, TValue> fill)
        {
            while (rows.Count < values.Count)
                rows.Add(template.Node.Copy(parent).Get<TRow>()!);
            for (var i = 0; i < rows.Count; i++)
            {
                rows[i].Node.SetActive(i < values.Count);
                if (i < values.Count)
                    fill(rows[i], values[i]);
            }
        }
    }
}
