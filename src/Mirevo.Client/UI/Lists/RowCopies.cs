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
            rows.Fill(values, fill);
        }

        /// <summary>The same with widgets from a pool.</summary>
        public void ShowFor<TValue>(IReadOnlyList<TValue> values, Func<TRow?> take, Node parent, Action<TRow, TValue> fill)
        {
            while (rows.Count < values.Count && take() is { } made)
            {
                made.Node.ResetTransfrom(parent);
                rows.Add(made);
            }
            rows.Fill(values, fill);
        }

        void Fill<TValue>(IReadOnlyList<TValue> values, Action<TRow, TValue> fill)
        {
            for (var i = 0; i < rows.Count; i++)
            {
                rows[i].Node.SetActive(i < values.Count);
                if (i < values.Count)
                    fill(rows[i], values[i]);
            }
        }
    }
}
