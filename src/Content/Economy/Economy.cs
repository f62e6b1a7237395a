namespace Kroxy.Content;

/// <summary>
/// The settings assets, filled from balance/economy.json by class and field name. Each is made when first asked for,
/// together with what it refers to, and is the same object ever after.
/// </summary>
public static class Economy
{
    static readonly Dictionary<Row, Asset> m_vTabled = [];
    static readonly Dictionary<(Type, string), Asset> m_vUntabled = [];
    static readonly List<(Asset Asset, Row? Row)> m_vFinished = [];
    static readonly Queue<(Asset Asset, Row? Row)> m_vUnfinished = [];
    static readonly List<Action<Asset, Row?>> m_vFinishes = [];
    static int m_nDepth;

    static Economy() => Catalogues.Describe();

    /// <summary>The asset of a class that has only one; without a table it keeps the class's own values.</summary>
    public static T One<T>() where T : Asset => Named<T>("");

    /// <summary>The asset with this id. For a class without a table, such as a variable, any id names one shared asset.</summary>
    public static T Named<T>(string id) where T : Asset => (T)Named(typeof(T), id);

    /// <summary>Every asset of a class, in the order of its table.</summary>
    public static T[] All<T>() where T : Asset => [.. Tables.RowsOf(typeof(T)).Select(AssetOf).OfType<T>()];

    /// <summary>Sets a component's fields from the tables of its class and base classes; an id picks the row.</summary>
    public static T Fill<T>(T component, string id = "") where T : Component
    {
        var rows = Tables.RowsFor(component.GetType(), id);
        if (rows.Count == 0) throw new InvalidDataException($"The economy has no {component.GetType().Name} \"{id}\".");
        foreach (var row in rows) FieldFiller.Fill(component, row.Values);
        return component;
    }

    /// <summary>Gives every asset of a class, made or yet to be, what no table holds: templates, sounds, pictures.</summary>
    public static void Finish<T>(Action<T> finish) where T : Asset => Finish<T>((asset, _) => finish(asset));

    /// <summary>The same, for those who need the row's notes, such as its "picture".</summary>
    public static void Finish<T>(Action<T, Row> finish) where T : Asset
    {
        m_vFinishes.Add(FinishOne);
        foreach (var (asset, row) in m_vFinished.ToArray()) FinishOne(asset, row);

        void FinishOne(Asset asset, Row? row)
        {
            if (asset is T ofClass) finish(ofClass, row ?? Row.Empty);
        }
    }

    internal static Asset Named(Type type, string id)
    {
        if (Tables.Find(type, id) is { } row) return AssetOf(row);
        if (Tables.RowsOf(type).Count > 0) throw new InvalidDataException($"The economy has no {type.Name} \"{id}\".");
        return m_vUntabled.GetValueOrDefault((type, id)) ?? Begin(m_vUntabled[(type, id)] = Blank(type, id), null);
    }

    static Asset AssetOf(Row row) => m_vTabled.GetValueOrDefault(row) ?? Begin(m_vTabled[row] = Blank(row.Class, row.Id), row);

    static Asset Blank(Type type, string id)
    {
        var asset = (Asset)Activator.CreateInstance(type)!;
        asset.AssetName = id;
        return asset;
    }

    // Assets refer to one another in circles, so none is finished before all that were begun with it have their values.
    static Asset Begin(Asset asset, Row? row)
    {
        m_vUnfinished.Enqueue((asset, row));
        m_nDepth++;
        try
        {
            if (row is not null) FieldFiller.Fill(asset, row.Values);
            while (m_nDepth == 1 && m_vUnfinished.TryDequeue(out var next))
            {
                foreach (var finish in m_vFinishes) finish(next.Asset, next.Row);
                m_vFinished.Add(next);
            }
        }
        finally
        {
            m_nDepth--;
        }
        return asset;
    }
}
