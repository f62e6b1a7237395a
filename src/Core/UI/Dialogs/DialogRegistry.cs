namespace Kroxy.UI;

/// <summary>The dialogs that exist, by name, and the holders of those that are made from templates.</summary>
sealed class DialogRegistry
{
    readonly Dictionary<string, TDialog> m_vDialogs = [];
    readonly Dictionary<string, DialogOnDemand> m_vDialogsOnDemand = [];

    public int Count => m_vDialogs.Count;

    public TDialog? Find(string name) => m_vDialogs.GetValueOrDefault(name);
    public DialogOnDemand? HolderOf(TDialog dialog) => m_vDialogsOnDemand.GetValueOrDefault(dialog.Object.Name);

    public bool Add(TDialog dialog) => m_vDialogs.TryAdd(dialog.Object.Name, dialog);
    public bool Remove(TDialog dialog) => Find(dialog.Object.Name) == dialog && m_vDialogs.Remove(dialog.Object.Name);

    /// <summary>
    /// A new, hidden dialog from its template; none, and one warning for the whole run, if there is no such template.
    /// </summary>
    public TDialog? Make(string name, SceneObject home)
    {
        string path = $"{DialogManager.Folder}/{name}";
        if (Resources.Load<Template>(path)?.Prototype.Get<TDialog>() is not { } design)
        {
            Log.Once(LogLevel.Warning, $"DialogManager -> There is no dialog \"{name}\".");
            return null;
        }
        if (!m_vDialogsOnDemand.TryGetValue(name, out var holder))
        {
            holder = new() { _Path = path, _DialogName = name, _ActionOnHide = design._ActionOnHide };
            m_vDialogsOnDemand[name] = AddPlace(home, name).Add(holder);
        }

        var dialog = holder.CreateInstance()!.Get<TDialog>()!;
        dialog.Object.SetActive(true);   // so that it is created before anybody hands it its data
        dialog.HideDialogNow();
        return dialog;
    }

    static SceneObject AddPlace(SceneObject home, string name)
    {
        var place = home.Add($"{name} holder");
        (place.Transform.AnchorMin, place.Transform.AnchorMax) = (Vector2.Zero, Vector2.One);
        return place;
    }
}
