// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

interface Token {
    function transferFrom(address from, address to, uint256 value) external returns (bool);
}

/// Takes the tokens for which a card is ordered: staked ones stay here, burnt ones go where nobody can reach them.
contract CardLevels {
    Token private immutable token;
    mapping(address => uint256) public staked;
    mapping(address => uint256) public burned;

    constructor(Token _token) {
        token = _token;
    }

    function stake(uint256 amount) external {
        staked[msg.sender] += amount;
        token.transferFrom(msg.sender, address(this), amount);
    }

    function burn(uint256 amount) external {
        burned[msg.sender] += amount;
        token.transferFrom(msg.sender, address(0xdead), amount);
    }
}
