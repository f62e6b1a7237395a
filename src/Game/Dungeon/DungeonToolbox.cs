/*
 * Lays out the tools of a dig, counts the shovels and reveals the row one by one. InitTools
 * rebuilds the row and ends in Refill, which makes the shovels active but hidden. They appear once
 * the plank has come in, or at once if it already has. EventEndShowingTools fires after the last
 * tool, and the tutorial waits for it.
 */
namespace Kroxy.Dungeon;

using EState = DungeonTool.EState;

/// <summary>The row of tools on the plank: the shovels, which are spent from the right, and then the vehicle's tool.</summary>
public sealed class DungeonToolbox : Component
{
    public QelEvent EventEndShowingTools;

    public DungeonManager _Dig = null!;
    public Template<DungeonTool> _ToolShovelTemplate = null!;
    public Template<DungeonTool_Special> _ToolDynamiteTemplate = null!, _ToolRadarKaboomTemplate = null!;
    public Text _NumShovels = null!;

    /// <summary>The width of the whole row, and what the vehicle's tool takes of it.</summary>
    public float _ToolWidth, _SpecialWidth;
    public float _TimeToShowTools = 0.2f, _TimeBtwShowingTools = 0.2f;

    readonly List<DungeonTool> m_vShovels = [];
    Routine? m_pShowing;
    bool m_bPlankIsIn;

    public IReadOnlyList<DungeonTool> Shovels => m_vShovels;
    public DungeonTool_Special? Special { get; private set; }

    /// <summary>
    /// It is also the index just past the next shovel to spend: with 5 left, SpendShovel lowers it
    /// to 4 and marks m_vShovels[4], the rightmost active one. Setting it updates the number on
    /// screen too.
    /// </summary>
    public int NumToolsShovels
    {
        get;
        private set => _NumShovels.Set(field = value);
    }

    public void InitTools(int shovels, VehicleSO.eSpecialAbility ability, int uses)
    {
        foreach (var tool in Object.Children) Destroy(tool);
        m_vShovels.Clear();
        // Without a use there is no special tool, and the shovels share the full width.
        var special = uses < 1 ? null : ability switch
        {
            VehicleSO.eSpecialAbility.Dynamite => _ToolDynamiteTemplate,
            VehicleSO.eSpecialAbility.Scanner => _ToolRadarKaboomTemplate,
            _ => null,
        };

        // Each tool sits in the middle of its share. With a row of 600, a special width of 120 and
        // 4 shovels, the spacing is 120: the shovels lie at 60, 180, 300 and 420, the special tool
        // at 540.
        float spacing = (_ToolWidth - (special is null ? 0 : _SpecialWidth)) / shovels;
        for (int i = 0; i < shovels; i++) m_vShovels.Add(Lay(_ToolShovelTemplate, spacing * (i + 0.5f)));
        Special = special is null ? null : Lay(special, _ToolWidth - _SpecialWidth / 2);
        Special?.Init(_Dig, uses);
        Refill();
    }

    public void Refill()
    {
        NumToolsShovels = m_vShovels.Count;
        foreach (var shovel in m_vShovels)
        {
            // Hidden first, because Show ignores a tool that is already in view and would skip its
            // pop.
            shovel.Hide();
            shovel.State = EState.ACTIVE;
        }
        if (m_bPlankIsIn) ShowTools();
    }

    /// <param name="leavesTrace">The outline of a shovel says that it may come back.</param>
    public void SpendShovel(bool leavesTrace) => m_vShovels[--NumToolsShovels].State = leavesTrace ? EState.USED : EState.HIDE;

    protected override void OnCreated()
    {
        _Dig._Plank.EventEnterAnimCompleted.Listen(this, ShowTools);
        MineDig.EventPressedButNoTools.Listen(this, EvPressedButNoTools);
    }

    void EvPressedButNoTools(MineDig dig)
    {
        if (!dig.WasOffered) m_vShovels.ForEach(shovel => shovel.ShowNoMoreTools());
    }

    T Lay<T>(Template<T> template, float x) where T : DungeonTool
    {
        var tool = template.Instantiate(Object, name: template.Name);
        tool.Transform.AnchoredPosition = new(x, 0);
        tool.Hide();
        return tool;
    }

    void ShowTools()
    {
        // It stays set, so later refills reveal the tools themselves instead of waiting for the
        // plank.
        m_bPlankIsIn = true;
        // A refill during a reveal starts it over; two running side by side would each fire the
        // end event.
        m_pShowing?.Stop();
        m_pShowing = StartRoutine(StartShowingTools());
    }

    IEnumerator<Wait> StartShowingTools()
    {
        yield return Wait.UnscaledSeconds(_TimeToShowTools);
        // OfType drops the null that Append adds when there is no special tool.
        foreach (var tool in m_vShovels.Append(Special).OfType<DungeonTool>())
        {
            tool.Show();
            yield return Wait.UnscaledSeconds(_TimeBtwShowingTools);
        }
        EventEndShowingTools.FastInvoke();
    }
}
